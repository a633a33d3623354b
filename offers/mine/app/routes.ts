import type {RouteTable} from '@app/runtime/plugin/types'

export const routes: RouteTable = {
  MyServiceList: async () => (await import('../list/MyServices')).MyServices,
}
