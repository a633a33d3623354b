import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import type {Launch, RouteTable} from '@app/runtime/plugin/types'

/**
 * Returns the route that the launch parameters or the host props request instead of the opened view, if any. Reports an
 * unknown name as an error.
 */
export function getRequestedRoute({params, props}: Launch, routes: RouteTable): string | undefined {
  const requestedNames = [params.routeName, props.initialRouteName].map(parseString).filter(name => name !== '')
  const isKnown = (name: string) => Object.hasOwn(routes, name)
  const [firstName] = requestedNames
  if (firstName !== undefined && !isKnown(firstName)) reportError(new Error(`Unknown view: ${firstName}`))
  return requestedNames.find(isKnown)
}
