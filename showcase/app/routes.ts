import type {RouteTable} from '@app/runtime/plugin/types'
import type {RouteName} from '../core/routes'

/** Every screen by its route. */
export const routes: Record<RouteName, RouteTable[string]> = {
  HomeScreen: async () => (await import('../home/HomeScreen')).HomeScreen,
  ItemScreen: async () => (await import('../product/ItemScreen')).ItemScreen,
  VideoScreen: async () => (await import('../feed/VideoScreen')).VideoScreen,
}
