import type {CloudSettings} from '../cloud/types'
import type {AppPage, Place} from './pages/appPage'

export type Fields = Record<string, unknown>

/** What the person at the workbench chooses for the phone. */
export interface Settings {
  system: 'ios' | 'android'
  /** As the phone names it: "en-US". */
  language: string
  dark: boolean
  network: 'WiFi' | '4G' | 'none'
  edition: 'oversea' | 'mainland' | 'oem' | 'taxes' | 'partner'
  /** Where the user's account belongs, by its two letters; on the mainland always there. */
  country: string
  /** Turns the OEM switch of all plug-ins; 'own' leaves each as it was built. */
  isOEM: 'own' | 'true' | 'false'
  /** The phone's clock. The app knows when it is an hour off, and says so. */
  clock: 'right' | 'slow' | 'fast'
  signedIn: boolean
  /** The family that the app shows; empty for none. */
  family: string
  /** Plug-ins may use the microphone. */
  microphone: boolean
  /** They may save to the photo library. */
  photos: boolean
  /** The app is a test version. */
  testVersion: boolean
  /** A keyboard shows while a text field has the focus. */
  keyboard: boolean
  /** The app shows feature guides when a plug-in hands it one. */
  guides: boolean
  /** The App Store sells to this phone. */
  appStore: boolean
  /** Alipay, WeChat and MoMo are there. */
  paymentApps: boolean
  /** Plug-ins ask an older app for less. */
  appVersion: string
  /** The form in which messages between pages arrive. */
  messages: 'mixed' | 'record' | 'text' | 'wrapped'
}

/** What a person at the workbench lets go wrong, once. */
export type Fault =
  /** The recorder does not start. */
  | 'recorder'
  /** A recording's time runs ten times as fast. */
  | 'hurry'
  | 'upload'
  /** The upload holds no speech. */
  | 'silence'
  /** The engine that recognises speech does not start. */
  | 'speech'
  /** Reading aloud breaks off. */
  | 'reading'

/** What an operation of the host does in place of answering at once and well; late and odd answers are told as the cloud's. */
export type HostWay = 'refused' | 'silent' | Pick<CloudSettings, 'delayMs' | 'odd'>

export interface Choice {
  label: string
  choose(): void
}

/** A page on the phone. */
export interface Container {
  key: string
  /** Module key of the plug-in that draws it. */
  module: string
  component: string
  /** Pages of one script context share a frame. Pages of the host have none. */
  context?: string
  /** Lies over the page behind it, which shows through. */
  popup?: boolean
  /** Key of the app's page on which it is a view, and its place there. */
  page?: string
  place?: Place
  /** What a page of the app holds. */
  holds?: AppPage
  /** The parameters of its opening. */
  params: Fields
  /** What a person can answer on a page of the host. */
  choices?: Choice[]
  /** Called when a page of the host has gone. */
  onClosed?(): void
  openedAt: number
}

/** The phone's file system, by path, which all plug-ins share as long as the phone's page is open. */
export interface PhoneFiles {
  entries: Map<string, Blob | 'folder'>
  /** Opens a file in another app. */
  show(path: string): void
}

/** How the phone is connected, and word of each change. */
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
  /** The page in front comes last. */
  containers: readonly Container[]
  log: readonly Entry[]
  families: readonly Family[]
}

export interface Family {
  familyId: string
  name: string
  role: string
}

/** What the phone asks of a frame in which a plug-in runs. */
export interface ScriptContext {
  /** Names of the components that the plug-in registered. */
  components: string[]
  /** Without a place it fills the phone. */
  run(container: string, component: string, props: Fields, place?: Place): void
  stop(container: string): void
  /** Hides the others, which a page covers. */
  showOnly(containers: string[]): void
  /** The payload as JSON, which arrives as it is or read. */
  emit(event: string, json: string, form: 'text' | 'record'): void
  /** False when no page took the key. */
  pressBack(): boolean
}
