import {useRoot} from '@app/runtime/plugin/useRoot'
import {useIsFocused} from '@react-navigation/native'

/** Whether the screen is on top in its container and no other page covers the container. */
export function useIsScreenVisible(): boolean {
  const isFocused = useIsFocused()
  const {isInFront} = useRoot()
  return isFocused && isInFront
}
