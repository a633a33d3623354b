import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import type {Launch, RouteTable} from '@app/runtime/plugin/types'

/**
 * Returns the route that the launch parameters or the host props request instead of the opened view, if any. Reports an
 * unknown name as an error.
 */
export function getRequestedRoute({params, props}: Launch, routes: RouteTable): string | undefined {
  const named = [params.routeName, props.initialRouteName].map(parseString).filter(Boolean)
  const route = named.find(name => Object.hasOwn(routes, name))
  if (named[0] !== route) reportError(new Error(`Unknown view: ${named[0]}`))
  return route
}
