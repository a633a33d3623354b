import type {NavigationProp, ParamListBase, RouteProp} from '@react-navigation/native'
import type {JSXElementConstructor} from 'react'

/** What goes with a route's name: nothing need, where its parameters may be missing. */
type Sent<Params> = undefined extends Params ? [params?: Params] : [params: Params]

/**
 * What a screen gets as `navigation`. `Routes` maps each route of the plug-in to the type of its parameters, `undefined`
 * among them where the screen can do without.
 */
export type Navigation<Routes> = Omit<NavigationProp<ParamListBase>, 'navigate'> & {
  push<Name extends keyof Routes>(name: Name, ...sent: Sent<Routes[Name]>): void
  navigate<Name extends keyof Routes>(
    name: Name,
    params?: Routes[Name],
    options?: {pop?: boolean; merge?: boolean},
  ): void
}

/** The props of the screen of one route. */
export interface ScreenProps<Routes, Name extends keyof Routes> {
  navigation: Navigation<Routes>
  route: Omit<RouteProp<ParamListBase>, 'params'> & {params: Routes[Name]}
}

/** A screen and what it is opened with, as a rule chooses them. */
export type Target<Routes, Name extends keyof Routes = keyof Routes> = {
  [N in Name]: undefined extends Routes[N] ? {route: N; params?: Routes[N]} : {route: N; params: Routes[N]}
}[Name]

/** Loads the screen of each route when that first opens. */
export type ScreenTable<Routes> = {
  [Name in keyof Routes]: () => Promise<JSXElementConstructor<ScreenProps<Routes, Name>>>
}
