import {useNavigation} from '@react-navigation/native'
import {useNewest} from './useNewest'

/**
 * `useNewest` for requests whose response opens something, places an order or navigates. Once the user has left the
 * screen, no request counts as the latest, even while the closing animation runs.
 */
export function useNewestHere(): () => () => boolean {
  const begin = useNewest()
  const navigation = useNavigation()
  return () => {
    const isNewest = begin()
    return () => isNewest() && navigation.isFocused()
  }
}
