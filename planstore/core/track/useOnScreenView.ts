import {useRefocus} from '@app/runtime/screen/useRefocus'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'

/**
 * Reports a view of the screen when it opens and whenever the user returns to it from another one. Waits while `known`
 * is false, because data for the event is missing. A change of `known` reports the view again.
 */
export function useOnScreenView(onView: () => void, known: boolean | number = true): void {
  const navigation = useNavigation()
  const reportView = () => {
    if (known !== false) onView()
  }
  const reportOnChange = useEffectEvent(reportView)
  // biome-ignore lint/correctness/useExhaustiveDependencies: rerun when `known` changes
  useEffect(() => {
    if (navigation.isFocused()) reportOnChange()
  }, [navigation, known])
  useRefocus(reportView)
}
