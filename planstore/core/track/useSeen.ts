import {useRefocus} from '@app/runtime/screen/useRefocus'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'

/**
 * Tells that the screen is seen: when it opens, and whenever the user comes back to it from another one. What the record needs
 * to know is `known`: it waits while that is false, and is sent anew when that changes.
 */
export function useSeen(tell: () => void, known: boolean | number = true): void {
  const navigation = useNavigation()
  const seen = () => {
    if (known !== false) tell()
  }
  const changed = useEffectEvent(seen)
  // biome-ignore lint/correctness/useExhaustiveDependencies: something else is known
  useEffect(() => {
    if (navigation.isFocused()) changed()
  }, [navigation, known])
  useRefocus(seen)
}
