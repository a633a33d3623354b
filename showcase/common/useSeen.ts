import {useRoot} from '@app/runtime/plugin/useRoot'
import {useIsFocused} from '@react-navigation/native'

/** Whether the user sees the screen: it is on top in its container, and no other page covers the container. */
export function useSeen(): boolean {
  const isFocused = useIsFocused()
  const {isInFront} = useRoot()
  return isFocused && isInFront
}
