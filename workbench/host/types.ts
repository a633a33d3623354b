import type {CloudSettings} from '../cloud/types'
import type {AppPage, ViewRect} from './pages/appPage'

export type Fields = Record<string, unknown>

/** Settings of the simulated phone, as chosen by the developer. */
export interface PhoneSettings {
  system: 'ios' | 'android'
  /** Language tag that the host app passes to the plug-ins, such as "en-US", or "zh-CN" for Simplified Chinese. */
  language: string
  dark: boolean
  network: 'WiFi' | '4G' | 'none'
  edition: 'oversea' | 'mainland' | 'oem' | 'taxes' | 'partner'
  /** Two-letter country code of the user's account. The mainland edition ignores it and always uses CN. */
  country: string
  /**
   * Overrides the OEM flag of all plug-ins. With `own`, OEM editions turn it on, and other editions leave it as each
   * plug-in was built.
   */
  isOEM: 'own' | 'true' | 'false'
  /** Whether the phone's clock is right, or an hour slow or fast. The host app tells the plug-ins how far it's off. */
  clock: 'right' | 'slow' | 'fast'
  signedIn: boolean
  /** ID of the home that is selected in the host app, or an empty string for none. */
  family: string
  /** Whether plug-ins may use the microphone. */
  microphone: boolean
  /** Whether plug-ins may save to the photo library. */
  photos: boolean
  /** Whether the host app is a test version. */
  testVersion: boolean
  /** Whether an on-screen keyboard appears while a text input has focus. */
  keyboard: boolean
  /** Whether the host app shows the feature guides that plug-ins pass to it. */
  guides: boolean
  /** Whether purchases in the App Store are possible. */
  appStore: boolean
  /** Whether Alipay, WeChat and MoMo are installed. */
  paymentApps: boolean
  /** Version of the host app. Plug-ins skip features that an older version doesn't support. */
  appVersion: string
  /** Version of the host app's interface for plug-ins, which they check for some features instead. */
  protocolVersion: string
  /**
   * Format in which containers receive messages: `text` is a JSON string, `record` an object, and `wrapped` an object
   * with the message in `param`. `mixed` alternates between `text` and `record`.
   */
  messages: 'mixed' | 'record' | 'text' | 'wrapped'
}

/** Faults that the developer can trigger. Each of them happens only once. */
export type Fault =
  /** The recorder does not start. */
  | 'recorder'
  /** The recording time advances ten times as fast as usual. */
  | 'hurry'
  | 'upload'
  /** The uploaded recording contains no speech. */
  | 'silence'
  /** The speech recognition engine does not start. */
  | 'speech'
  /** Reading aloud fails. */
  | 'reading'

/**
 * How a host operation misbehaves. `refused` makes it fail, `silent` leaves the call unanswered, and `delayMs` and
 * `corruption` mean the same as for the server.
 */
export type HostFailureMode = 'refused' | 'silent' | Pick<CloudSettings, 'delayMs' | 'corruption'>

export interface Choice {
  label: string
  choose(): void
}

/** A root view on the phone, either of a plug-in or of the host app itself. */
export interface Container {
  key: string
  /** Module key of the plug-in that renders the container. */
  module: string
  component: string
  /** Name of the JS context that renders the container. Undefined for pages of the host app. */
  context?: string
  /** Whether the container is an overlay that lets the container behind it show through. */
  popup?: boolean
  /** Key of the container with the host page that this view is on. */
  pageKey?: string
  /** Position of this view on that page. */
  place?: ViewRect
  /** The host page in this container, if it's one with views of plug-ins. */
  pageWithViews?: AppPage
  /** Launch parameters. */
  params: Fields
  /** Choices that a host page offers to the user. */
  choices?: Choice[]
  /** Called when a host page has closed. */
  onClosed?(): void
  openedAt: number
}

/** File system that all plug-ins share. It's emptied when the simulated phone is reloaded. */
export interface PhoneFiles {
  entries: Map<string, Blob | 'folder'>
  /** Opens a file in another app. */
  show(path: string): void
}

/** Network state of the phone, which plug-ins can read and subscribe to. */
export interface PhoneNetwork {
  read(): PhoneSettings['network']
  subscribe(listener: () => void): () => void
}

/** What a new entry in the simulated phone's log contains. `module` is the plug-in's module key. */
export type NewEntry = {module: string} & (
  | {kind: 'call'; text: string; path: string; params: Fields; success?: boolean; result?: unknown}
  | {kind: 'request'; method: string; data: unknown; status?: number; answer?: unknown}
  | {kind: 'record'; event: string; record: Fields}
  | {kind: 'event'; event: string; payload: unknown}
)
/** Entry in the simulated phone's log. `at` is its timestamp in milliseconds. */
export type Entry = NewEntry & {id: number; at: number}
export type EntryOf<K extends Entry['kind']> = Extract<Entry, {kind: K}>

export interface PhoneState {
  settings: PhoneSettings
  /** Open containers, with the front one last. */
  containers: readonly Container[]
  log: readonly Entry[]
  families: readonly Family[]
}

export interface Family {
  familyId: string
  name: string
  role: string
}

/** Interface through which the simulated phone controls a plug-in's JS context. */
export interface ScriptContext {
  /** Names of the components that the plug-in registered. */
  components: string[]
  /** Starts a component in a container. Without a `place`, it fills the screen. */
  run(container: string, component: string, props: Fields, place?: ViewRect): void
  stop(container: string): void
  /** Hides all containers of this context except the given ones. */
  showOnly(containers: string[]): void
  /** Parses the payload, so that its objects belong to this JS context, and emits the event. */
  emit(event: string, json: string): void
  /** Presses the back button. Returns false if no container handled it. */
  pressBack(): boolean
}
