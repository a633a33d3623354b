import type {Navigation} from '@app/runtime/screen/routes'
import type {FileDownloadStatus} from './types'

/** Screens and their params. */
export interface Routes {
  AgentPage: undefined
  /** `innerImageUrls`: all images that the user can swipe through. */
  ImagePage: {innerImageURL: string; innerImageUrls?: readonly string[]}
  VideoPage: {innerVideoURL: string}
  /**
   * `source` is set if another part of the app has stored the file, so that the user isn't offered to save it again.
   */
  OpenFile: Omit<FileDownloadStatus, 'status'> & {source?: unknown}
}

export type AgentNavigation = Navigation<Routes>
