/**
 * Device, channel, access point, home or scene, as returned by the server. It is sent back in full when the user picks
 * it.
 */
export interface Subject {
  deviceId?: string
  channelId?: string
  apId?: string
  deviceName?: string
  channelName?: string
  apName?: string
  deviceModel?: string
  status?: string
  /** "share" if the device is shared with the user. */
  linkStatus?: string
  icon?: string
  familyId?: string
  sceneId?: string
  /** Name of a home or scene. */
  name?: string
  /** Role of the user in a home, "owner" if it is their own. For a device, "share" if it is shared with the user. */
  role?: string
  /** Name of a scene's icon. */
  picture?: string
  /** Task link that a tap opens. */
  url?: string
  [field: string]: unknown
}

export type SubjectKind = 'device' | 'family' | 'scene'
/** What a tap does: `execute` lets the agent act on the subject, `jump` opens its page. */
export type SubjectTap = 'execute' | 'jump'

export interface Recommend {
  question: string
  toolName?: string
}

/** Group of suggested questions, shown as a chip below the greeting. */
export interface AgentSuggestion {
  module: string
  /** "device_search" opens the list of all devices. */
  moduleType?: string
  questionList?: readonly Recommend[]
}

/** File in an answer and the status of its download. */
export interface FileDownloadStatus {
  status: 'unknow' | 'loading' | 'success' | 'fail'
  /** URL of the file. */
  filePath: string
  fileName: string
  /** A MIME type or an extension. */
  fileType: string
  /** In bytes. */
  fileSize: number
  /** Path of the downloaded file, empty until it is complete. */
  localPath: string
}
