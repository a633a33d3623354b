import {useRoute} from '@react-navigation/native'
import type {RouteName, Routes} from './routes'

/** Returns the parameters of the surrounding screen, as sent: links pass all values as strings. */
export function useScreenParams<N extends RouteName>(): Partial<Routes[N]> {
  const {params} = useRoute() as {params?: Partial<Routes[N]>}
  return params ?? {}
}
