import {useNavigation} from '@react-navigation/native'
import type {RaceGuard} from './createRaceGuard'
import {useRaceGuard} from './useRaceGuard'

/**
 * `useRaceGuard` for requests whose response opens something, places an order or navigates. Once the user has left the
 * screen, no request counts as the latest, even while the closing animation runs.
 */
export function useFocusedRaceGuard(): RaceGuard {
  const startRequest = useRaceGuard()
  const navigation = useNavigation()
  return () => {
    const isNewest = startRequest()
    return () => isNewest() && navigation.isFocused()
  }
}
