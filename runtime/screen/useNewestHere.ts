import {useNavigation} from '@react-navigation/native'
import {useNewest} from './useNewest'

/**
 * `useNewest` for what opens, orders or leads on: no answer counts any more once the user has left the screen, also while that
 * still moves out.
 */
export function useNewestHere(): () => () => boolean {
  const begin = useNewest()
  const navigation = useNavigation()
  return () => {
    const isNewest = begin()
    return () => isNewest() && navigation.isFocused()
  }
}
