import {isMainland} from '@app/runtime/edition/edition'
import {mainlandRouteMap} from './mainlandRouteMap'
import {overseaRouteMap} from './overseaRouteMap'

/** Destinations of task links by path. */
export const routeMap = isMainland() ? mainlandRouteMap : overseaRouteMap
