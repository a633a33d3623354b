import type {RouteTable} from '@app/runtime/plugin/types'

const plain = async () => (await import('./PlainScreen')).PlainScreen

/** Every screen by its route. */
export const routes: RouteTable = {
  AgentPage: plain,
  ImagePage: plain,
  VideoPage: plain,
  OpenFile: plain,
}
