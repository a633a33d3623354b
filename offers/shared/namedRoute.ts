import {reportError} from '@app/runtime/errors/reportError'
import type {Launch, RouteTable} from '@app/runtime/plugin/types'
import {text} from '@app/runtime/read/fields'

/** The launch text may name another view than the one that was opened, and so may the host. An unknown name is reported. */
export function namedRoute({params, props}: Launch, routes: RouteTable): string | undefined {
  const named = [params.routeName, props.initialRouteName].map(text).filter(Boolean)
  const route = named.find(name => Object.hasOwn(routes, name))
  if (named[0] !== route) reportError(new Error(`No view is called ${named[0]}`))
  return route
}
