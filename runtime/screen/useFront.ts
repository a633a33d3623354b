import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {useCallback, useEffectEvent} from 'react'
import {useResume} from '../plugin/useResume'

/**
 * Runs whenever the screen comes to the front: when it opens, when the user comes back from another screen, and when a page
 * that lay over its root has gone. While the screen is in front, another `key` runs it again.
 */
export function useFront(onFront: () => void, key?: unknown): void {
  const navigation = useNavigation()
  const run = useEffectEvent(onFront)
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another thing to ask about
    useCallback(() => {
      run()
    }, [key]),
  )
  useResume(() => navigation.isFocused() && onFront())
}
