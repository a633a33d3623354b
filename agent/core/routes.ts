import type {Navigation} from '@app/runtime/screen/routes'
import type {FileDownloadStatus} from './types'

/** Every screen with its parameters. A viewer that the host opens by itself finds them in the store. */
export interface Routes {
  AgentPage: undefined
  ImagePage: {innerImageURL: string; innerImageUrls?: readonly string[]} | undefined
  VideoPage: {innerVideoURL: string} | undefined
  /** `source`: another part of the app has stored the file, so it is not offered for saving again. */
  OpenFile: (FileDownloadStatus & {source?: string}) | undefined
}

export type AgentNavigation = Navigation<Routes>
