import {isMainland} from '@app/runtime/edition/edition'
import {mainlandRouteMap} from './mainlandRouteMap'
import {overseaRouteMap} from './overseaRouteMap'

/** The pages that task links lead to, by path. */
export const routeMap = isMainland() ? mainlandRouteMap : overseaRouteMap
