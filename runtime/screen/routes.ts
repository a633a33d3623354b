import type {NavigationProp, ParamListBase, RouteProp} from '@react-navigation/native'
import type {JSXElementConstructor} from 'react'

/** Arguments after a route's name. `params` is optional if its type includes `undefined`. */
type PushArgs<Params> = undefined extends Params ? [params?: Params] : [params: Params]

/**
 * The `navigation` prop of a screen. `Routes` maps each route of the plug-in to the type of its params, which includes
 * `undefined` if they are optional.
 */
export type Navigation<Routes> = Omit<NavigationProp<ParamListBase>, 'navigate'> & {
  push<Name extends keyof Routes>(name: Name, ...sent: PushArgs<Routes[Name]>): void
  /** `params` can be omitted because a screen in the stack may keep its own, see `goBackTo`. */
  navigate<Name extends keyof Routes>(
    name: Name,
    params?: Routes[Name],
    options?: {pop?: boolean; merge?: boolean},
  ): void
}

/** Props of a route's screen. */
export interface ScreenProps<Routes, Name extends keyof Routes> {
  navigation: Navigation<Routes>
  route: Omit<RouteProp<ParamListBase>, 'params'> & {params: Routes[Name]}
}

/** A screen to open, with its params, such as `{route: 'Home'}` or `{route: 'Camera', params: {deviceId: 'c1'}}`. */
export type Target<Routes, Name extends keyof Routes = keyof Routes> = {
  [N in Name]: undefined extends Routes[N] ? {route: N; params?: Routes[N]} : {route: N; params: Routes[N]}
}[Name]

/** Maps each route to a function that loads its screen when it first opens. */
export type ScreenTable<Routes> = {
  [Name in keyof Routes]: () => Promise<JSXElementConstructor<ScreenProps<Routes, Name>>>
}
