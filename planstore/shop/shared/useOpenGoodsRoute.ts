import {type NavigationTarget, useNavigate} from '../../core/navigation'
import {type GoodsRoutes, useGoodsContext} from './useGoodsContext'

type RouteKey = Exclude<keyof GoodsRoutes, 'PayCheckResult'>

/** Returns a function that opens one of the goods screen's routes. The route's own parameters override `params`. */
export function useOpenGoodsRoute(): (routeKey: RouteKey, params?: object, how?: 'push' | 'replace') => void {
  const {routes} = useGoodsContext()
  const go = useNavigate()
  return (routeKey, params, how) => {
    const route = routes[routeKey]
    if (route) go({route: route.routeName, params: {...params, ...route.otherProps}, how} as NavigationTarget)
  }
}
