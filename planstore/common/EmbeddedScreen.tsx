import {LazyScreen} from '@app/runtime/plugin/LazyScreen'
import type {RouteTable} from '@app/runtime/plugin/types'
import {NavigationRouteContext, useNavigation, useRoute} from '@react-navigation/native'
import {type ComponentProps, createContext, use} from 'react'
import type {RouteName, Routes} from '../core/routes'
import {EmbeddedScreenContext} from '../core/track/openedScreen'

/** All screens by route name, so that a feature can render another feature's screen without importing it. */
export const RoutesContext = createContext<Partial<Record<RouteName, RouteTable[string]>>>({})

type LazyScreenProps = ComponentProps<typeof LazyScreen>

interface EmbeddedScreenProps<N extends RouteName> {
  name: N
  /** Parameters that override those of the surrounding route. */
  params?: Routes[N]
}

/** Renders another screen in place, under the route of the calling screen, so that going back leaves both. */
export function EmbeddedScreen<N extends RouteName>({name, params}: EmbeddedScreenProps<N>) {
  const load = use(RoutesContext)[name]
  const navigation = useNavigation<LazyScreenProps['navigation']>()
  const parentRoute = useRoute<LazyScreenProps['route']>()
  if (!load) throw new Error(`Unknown screen: ${name}`)
  const route = {...parentRoute, params: {...parentRoute.params, ...params}}
  return (
    <NavigationRouteContext value={route}>
      <EmbeddedScreenContext value={name}>
        <LazyScreen key={name} load={load} navigation={navigation} route={route} />
      </EmbeddedScreenContext>
    </NavigationRouteContext>
  )
}
