import type {RouteTable} from '@app/runtime/plugin/types'
import type {RouteName} from '../core/routes'

/** The screen of each route, loaded when it is first opened. */
export const routes: Record<RouteName, RouteTable[string]> = {
  HomeScreen: async () => (await import('../home/HomeScreen')).HomeScreen,
  ItemScreen: async () => (await import('../product/ItemScreen')).ItemScreen,
  VideoScreen: async () => (await import('../feed/VideoScreen')).VideoScreen,
}
