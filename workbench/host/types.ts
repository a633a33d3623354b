export type Fields = Record<string, unknown>

/** What the person at the workbench chooses for the phone. */
export interface Settings {
  system: 'ios' | 'android'
  /** As the phone names it: "en-US". */
  language: string
  dark: boolean
  network: 'WiFi' | '4G' | 'none'
  edition: 'oversea' | 'mainland' | 'oem' | 'partner'
  signedIn: boolean
  /** The family that the app shows; empty for none. */
  family: string
  /** Plug-ins may use the microphone. */
  microphone: boolean
  /** A keyboard shows while a text field has the focus. */
  keyboard: boolean
  /** The app shows feature guides when a plug-in hands it one. */
  guides: boolean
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
  run(container: string, component: string, props: Fields): void
  stop(container: string): void
  /** The payload as JSON, which arrives as it is or read. */
  emit(event: string, json: string, form: 'text' | 'record'): void
  /** False when no page took the key. */
  pressBack(): boolean
}
