import {useRefocus} from '@app/runtime/screen/useRefocus'
import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'

/**
 * Reports a view of the screen when it opens and whenever the user returns to it from another one. Waits until
 * `isReady`, for screens that first load data for the event. A change of `reportedValue` reports the view again.
 */
export function useOnScreenView(onView: () => void, isReady = true, reportedValue?: number): void {
  const navigation = useNavigation()
  const reportView = () => {
    if (isReady) onView()
  }
  const reportOnChange = useEffectEvent(reportView)
  // biome-ignore lint/correctness/useExhaustiveDependencies: rerun when `isReady` or `reportedValue` changes
  useEffect(() => {
    if (navigation.isFocused()) reportOnChange()
  }, [navigation, isReady, reportedValue])
  useRefocus(reportView)
}
