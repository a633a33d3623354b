import {useRefocus} from '@app/runtime/screen/useRefocus'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'

/**
 * Calls `tell` when the screen opens and whenever the user returns to it from another one. `known` says whether the
 * data for the event is available: `tell` isn't called while it's false, and is called again when it changes.
 */
export function useSeen(tell: () => void, known: boolean | number = true): void {
  const navigation = useNavigation()
  const seen = () => {
    if (known !== false) tell()
  }
  const changed = useEffectEvent(seen)
  // biome-ignore lint/correctness/useExhaustiveDependencies: rerun when `known` changes
  useEffect(() => {
    if (navigation.isFocused()) changed()
  }, [navigation, known])
  useRefocus(seen)
}
