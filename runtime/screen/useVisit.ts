import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent} from 'react'
import {useReturn} from './useReturn'

/**
 * Calls `onVisit` each time the user comes to the screen, including the first time, and when `key` changes while the
 * screen has focus.
 */
export function useVisit(onVisit: () => void, key = ''): void {
  const navigation = useContext(NavigationContext)
  const visited = useEffectEvent(onVisit)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key counts as a new visit
  useEffect(() => {
    if (navigation?.isFocused()) visited()
  }, [navigation, key])
  useReturn(onVisit)
}
