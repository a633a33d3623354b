import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent} from 'react'
import {useReturn} from './useReturn'

/** Runs whenever the user comes to the screen, the first time included, and for each new `key` while it is in front. */
export function useVisit(onVisit: () => void, key = ''): void {
  const navigation = useContext(NavigationContext)
  const visited = useEffectEvent(onVisit)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key is another thing to ask about
  useEffect(() => {
    if (navigation?.isFocused()) visited()
  }, [navigation, key])
  useReturn(onVisit)
}
