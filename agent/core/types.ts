/** A device, channel, access point, home or scene, as the server names it. It goes back whole when the user picks it. */
export interface Subject {
  deviceId?: string
  channelId?: string
  apId?: string
  deviceName?: string
  channelName?: string
  apName?: string
  /** Shown under the name. */
  deviceModel?: string
  status?: string
  /** "share": shared to the user. */
  linkStatus?: string
  icon?: string
  familyId?: string
  sceneId?: string
  /** Of a home or a scene. */
  name?: string
  /** Of the user in a home; "owner" in the own one. */
  role?: string
  /** Names a scene's icon. */
  picture?: string
  /** A task link. */
  url?: string
  [field: string]: unknown
}

export type SubjectKind = 'device' | 'family' | 'scene'
/** execute: the agent acts on it. jump: its page opens. */
export type SubjectTap = 'execute' | 'jump'

export interface Recommend {
  question: string
  toolName?: string
}

/** A chip of the welcome page. */
export interface AgentSuggestion {
  module: string
  /** "device_search" opens the list of all devices. */
  moduleType?: string
  questionList?: readonly Recommend[]
}

/** A file of an answer, as far as it has come. */
export interface FileDownloadStatus {
  status: 'unknow' | 'loading' | 'success' | 'fail'
  /** Its address. */
  filePath: string
  fileName: string
  /** A MIME type or an extension. */
  fileType: string
  /** In bytes. */
  fileSize: number
  /** Where it is stored; empty before. */
  localPath: string
}
