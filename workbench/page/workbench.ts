import type {Switches} from '../cloud/planstore/types'
import {cloudAccess} from '../host/cloudAccess'
import {createNamespaces} from '../host/createNamespaces'
import {createPhone} from '../host/createPhone'
import {nativeModules} from '../host/nativeModules'
import {type AppPage, fullWidth} from '../host/pages/appPage'
import {appPages} from '../host/pages/appPages'
import {readJson} from '../host/readCall'
import {readLedger} from '../host/shops/ledger'
import {setSwitches} from '../host/shops/planSwitches'
import type {Settings} from '../host/types'
import {plugins} from '../web/plugins'
import {readAddress, writeAddress} from './readAddress'

const address = readAddress(location.search)
export const {bare} = address

// Each browser tab has its own user, which survives a reload, so that tabs can't change each other's data.
sessionStorage.user ??= `workbench-${crypto.randomUUID().slice(0, 8)}`

export const phone = createPhone({
  user: sessionStorage.user,
  settings: address.settings,
  cloud: cloudAccess,
  contextOf: (module, container) => (plugins[module]?.shared ? module : plugins[module] && container),
  appPage: (module, component) => (module === 'app' ? appPages[component] : pageAround(module, component)),
})

/** Returns a host page around a single component that isn't a page by itself. */
function pageAround(module: string, component: string): AppPage | undefined {
  const {title = '', height, popup} = plugins[module]?.components[component] ?? {}
  const place = height ? fullWidth(120, height) : undefined
  return place || popup ? {title, views: [{module, component, place}]} : undefined
}

/** Opens a component like the list of pages does: without `ext`, it gets sample launch parameters if it needs any. */
export function openListed(module: string, component: string, ext?: unknown) {
  const {ext: sample, stored = {}} = plugins[module]?.components[component] ?? {}
  const records = Object.entries(stored).map(([key, record]): [string, string] => [key, JSON.stringify(record)])
  createNamespaces(localStorage).multiSet(module, records, () => {})
  return phone.open({module, component, ext: ext ?? sample})
}

const safeAreas: Record<Settings['system'], {top: number; bottom: number}> = {
  ios: {top: 47, bottom: 34},
  android: {top: 28, bottom: 0},
}

/** Interface that the page provides to the frames inside it. */
const workbench = {
  phone,
  enter(context: string) {
    const container = phone.state.containers.find(opened => opened.context === context)
    if (!container) throw new Error(`No page waits for the frame ${context}`)
    return {
      module: container.module,
      native: nativeModules(phone, context),
      insets: safeAreas[phone.state.settings.system],
    }
  },
}
export type Workbench = typeof workbench

/** Interface for tests and for the browser's console. */
const handle = {
  /**
   * Host calls in the log, oldest first. `requests` are those to the server, and `records` are the analytics events.
   */
  get calls() {
    return phone.entries('call')
  },
  get requests() {
    return phone.entries('request')
  },
  get records() {
    return phone.entries('record')
  },
  get containers() {
    return phone.state.containers.map(({key, module, component, context, params}) => ({
      key,
      module,
      component,
      context,
      params,
    }))
  },
  /** Names of the components that the plug-in in front has registered. */
  get components() {
    return phone.components(phone.state.containers.findLast(({context}) => context)?.context ?? '')
  },
  /** Calls the listener synchronously whenever the phone's state changes. */
  subscribe: phone.subscribe,
  send: phone.send,
  set: phone.set,
  open: (module: string, component: string, ext?: unknown) => phone.open({module, component, ext}).key,
  close: phone.close,
  back: phone.back,
  resume: phone.resume,
  host: phone.host,
  refuseNextCall: phone.refuseNextCall,
  failNext: phone.failNext,
  cloud: phone.cloud,
  /** Fetches the user's orders and what was charged for them. */
  ledger: () => readLedger(phone),
  /** Changes settings of the user's plans and offers, such as what prevents a purchase. */
  setPlans: (changes: Partial<Switches>) => setSwitches(phone, changes),
}
export type PhoneHandle = typeof handle

Object.assign(window, {workbench, phone: handle})

if (address.open) {
  const {module, component, ext} = address.open
  openListed(module, component, ext)
}
if (!bare) phone.subscribe(keepAddress)

/** Keeps the URL up to date, so that reloading it restores the phone's settings and the container in front. */
function keepAddress() {
  const {settings, containers} = phone.state
  const page = containers.findLast(({context, holds, page}) => (context || holds) && !page)
  const open = page && {module: page.module, component: page.component, ext: readJson(page.params.ext as string)}
  const now = writeAddress({settings, open, bare})
  if (now !== location.search) history.replaceState(null, '', now || '/')
}
