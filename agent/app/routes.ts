import type {RouteTable} from '@app/runtime/plugin/types'

/** Every screen by its route. */
export const routes: RouteTable = {
  AgentPage: async () => (await import('../chat/page/ChatPage')).ChatPage,
  ImagePage: async () => (await import('../media/ImagePage')).ImagePage,
  VideoPage: async () => (await import('../media/VideoPage')).VideoPage,
  OpenFile: async () => (await import('../media/OpenFile')).OpenFile,
}
