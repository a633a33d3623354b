import type {ScreenTable} from '@app/runtime/screen/routes'
import type {Routes} from '../core/routes'

export const routes: ScreenTable<Routes> = {
  AgentPage: async () => (await import('../chat/page/AgentPage')).AgentPage,
  ImagePage: async () => (await import('../media/ImagePage')).ImagePage,
  VideoPage: async () => (await import('../media/VideoPage')).VideoPage,
  OpenFile: async () => (await import('../media/OpenFile')).OpenFile,
}
