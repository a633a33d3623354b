import {useNavigation} from '@react-navigation/native'
import {useRoot} from './useRoot'

/**
 * Returns a function that goes back one screen, or asks the host to close the root if this is the first one. It does
 * nothing once the screen has lost focus.
 */
export function useLeave(): () => void {
  const navigation = useNavigation()
  const {exit} = useRoot()
  return () => {
    // While the screen slides out, its timers and responses may still call this, which would also close the screen
    // below.
    if (!navigation.isFocused()) return
    if (navigation.canGoBack()) navigation.goBack()
    else exit()
  }
}
