import {useRoot} from '@app/runtime/plugin/useRoot'
import {useIsFocused} from '@react-navigation/native'

/** Whether somebody sees the screen: it is the upper one of its container, and no other page lies over that. */
export function useSeen(): boolean {
  const isFocused = useIsFocused()
  const {isInFront} = useRoot()
  return isFocused && isInFront
}
