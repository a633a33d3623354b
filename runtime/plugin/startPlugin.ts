import {getApplicationInfo} from '../applicationInfo'
import {isMainland} from '../edition'
import {reportError} from '../errors/reportError'
import {initI18n} from '../i18n/initI18n'
import {session} from '../session'
import {readLaunchText} from './launch'
import {loadScreen} from './loadScreen'
import type {HostProps, Launch, PluginDeclaration} from './types'

/** All that must be known before a first screen shows. Fails when the host does not say who is signed in. */
export async function startPlugin(
  {store, texts, routes, userOptional, prepare}: PluginDeclaration,
  route: string,
  props: HostProps,
): Promise<Launch | 'handed over'> {
  // Should the first screen not load, its opening tries again and tells.
  const screen = routes[route] && loadScreen(routes[route]).catch(() => undefined)
  const host = Promise.all([
    session.refresh({userOptional}),
    store.restore(),
    getApplicationInfo(isMainland()).catch(reportError),
  ])
  // The view that tells of a failed host needs texts.
  const [answer] = await Promise.allSettled([host, initI18n(texts)])
  if (answer.status === 'rejected') throw answer.reason
  await initI18n(texts, session.lang)
  const launch = {props, params: readLaunchText(props.extendParam || props.ext)}
  const outcome = await prepare?.(launch)
  await screen
  return outcome ?? launch
}
