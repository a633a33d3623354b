/** Device, channel, access point, home or scene in a list. */
export interface Subject {
  name: string
  /** Second line: the model of a device, or its fault. */
  detail?: string
  /** URL of a device's image, or name of a scene's image. */
  image?: string
  /** Whether another user shares it with this one. */
  isShared?: boolean
  isOffline?: boolean
  /** Task link to its page. */
  link?: unknown
  /** The server's record without its icon, to send back when the user picks the subject. */
  record?: Readonly<Record<string, unknown>>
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
