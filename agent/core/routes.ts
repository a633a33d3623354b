import type {Navigation} from '@app/runtime/screen/routes'
import type {FileDownloadStatus} from './types'

/**
 * Screens and their parameters. A viewer that the host opens in a container of its own finds its parameters in the
 * store instead.
 */
export interface Routes {
  AgentPage: undefined
  ImagePage: {innerImageURL: string; innerImageUrls?: readonly string[]} | undefined
  VideoPage: {innerVideoURL: string} | undefined
  /**
   * `source` is set if another part of the app has stored the file, so that the user isn't offered to save it again.
   */
  OpenFile: (FileDownloadStatus & {source?: string}) | undefined
}

export type AgentNavigation = Navigation<Routes>
