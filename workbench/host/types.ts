import type {CloudSettings} from '../cloud/types'
import type {AppPage, Place} from './pages/appPage'

export type Fields = Record<string, unknown>

/** Settings of the simulated phone, as chosen by the developer. */
export interface Settings {
  system: 'ios' | 'android'
  /** Language tag as the phone reports it, such as "en-US". */
  language: string
  dark: boolean
  network: 'WiFi' | '4G' | 'none'
  edition: 'oversea' | 'mainland' | 'oem' | 'taxes' | 'partner'
  /** Two-letter country code of the user's account. The mainland edition ignores it and always uses CN. */
  country: string
  /** Overrides the OEM flag of all plug-ins. With `own`, each keeps the value that it was built with. */
  isOEM: 'own' | 'true' | 'false'
  /**
   * Whether the phone's clock is right, or an hour slow or fast. The host app knows the difference and reports it to
   * the plug-ins.
   */
  clock: 'right' | 'slow' | 'fast'
  signedIn: boolean
  /** ID of the home that the host app shows, or an empty string for none. */
  family: string
  /** Whether plug-ins may use the microphone. */
  microphone: boolean
  /** Whether plug-ins may save to the photo library. */
  photos: boolean
  /** Whether the host app is a test version. */
  testVersion: boolean
  /** Whether a keyboard shows while a text input has focus. */
  keyboard: boolean
  /** Whether the host app shows the feature guides that plug-ins pass to it. */
  guides: boolean
  /** Whether the phone can buy in the App Store. */
  appStore: boolean
  /** Whether Alipay, WeChat and MoMo are installed. */
  paymentApps: boolean
  /** Version of the host app. Plug-ins skip features that an older version doesn't support. */
  appVersion: string
  /** Format in which messages between containers arrive. `mixed` alternates between `text` and `record`. */
  messages: 'mixed' | 'record' | 'text' | 'wrapped'
}

/** Failures that the developer can trigger, each for one time. */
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
 * How a host operation misbehaves instead of answering immediately and correctly. `delayMs` and `odd` have the same
 * meaning as for the server.
 */
export type HostWay = 'refused' | 'silent' | Pick<CloudSettings, 'delayMs' | 'odd'>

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
  /**
   * Name of the script context. Containers in the same context share a frame; those of the host app have no context.
   */
  context?: string
  /** Whether the container is an overlay that lets the container behind it show through. */
  popup?: boolean
  /** Key of the host page that contains this view. `place` is the view's position on that page. */
  page?: string
  place?: Place
  /** Contents of a host page with views of plug-ins. */
  holds?: AppPage
  /** Launch parameters. */
  params: Fields
  /** Choices that a host page offers to the user. */
  choices?: Choice[]
  /** Called when a host page has closed. */
  onClosed?(): void
  openedAt: number
}

/**
 * The phone's file system, keyed by path. All plug-ins share it, and it lasts until the simulated phone's page is
 * closed.
 */
export interface PhoneFiles {
  entries: Map<string, Blob | 'folder'>
  /** Opens a file in another app. */
  show(path: string): void
}

/** The phone's network connection, with a subscription to its changes. */
export interface PhoneNetwork {
  read(): Settings['network']
  subscribe(listener: () => void): () => void
}

/** One line of the log. */
export type Entry = {id: number; at: number; module: string} & (
  | {kind: 'call'; text: string; path: string; params: Fields; success?: boolean; result?: unknown}
  | {kind: 'request'; method: string; data: unknown; status?: number; answer?: unknown}
  | {kind: 'record'; event: string; record: Fields}
  | {kind: 'event'; event: string; payload: unknown}
)
export type EntryOf<K extends Entry['kind']> = Extract<Entry, {kind: K}>

export interface PhoneState {
  settings: Settings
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

/** The phone's interface to a frame that runs a plug-in. */
export interface ScriptContext {
  /** Names of the components that the plug-in registered. */
  components: string[]
  /** Starts a component in a container. Without a `place`, it fills the screen. */
  run(container: string, component: string, props: Fields, place?: Place): void
  stop(container: string): void
  /** Hides all containers in the frame except the given ones, because they are covered. */
  showOnly(containers: string[]): void
  /**
   * Emits an event with a JSON payload. With `text`, the payload arrives as the JSON string, with `record` as the
   * parsed object.
   */
  emit(event: string, json: string, form: 'text' | 'record'): void
  /** Presses the back button. Returns false if no container handled it. */
  pressBack(): boolean
}
