import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent} from 'react'
import {useResume} from '../plugin/useResume'

/**
 * Hears that the user comes back to the screen: from one that lay over it, or from a page that lay over its root. Nothing where
 * there are no screens.
 */
export function useReturn(onReturn: () => void): void {
  const navigation = useContext(NavigationContext)
  const returned = useEffectEvent(onReturn)
  useEffect(() => {
    if (!navigation) return
    let wasLeft = false
    const stopBlur = navigation.addListener('blur', () => {
      wasLeft = true
    })
    const stopFocus = navigation.addListener('focus', () => {
      if (wasLeft) returned()
      wasLeft = false
    })
    return () => {
      stopBlur()
      stopFocus()
    }
  }, [navigation])
  useResume(() => navigation?.isFocused() && onReturn())
}
