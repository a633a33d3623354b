import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent} from 'react'

/**
 * Calls `onFocus` when the user returns to the screen from another one in its stack, but not when it opens. For a
 * screen that was opened beneath another one, this includes the first focus. Does nothing outside a navigator.
 */
export function useRefocus(onFocus: () => void): void {
  const navigation = useContext(NavigationContext)
  const focused = useEffectEvent(onFocus)
  useEffect(() => {
    if (!navigation) return
    let isCovered = !navigation.isFocused()
    const stopBlur = navigation.addListener('blur', () => {
      isCovered = true
    })
    const stopFocus = navigation.addListener('focus', () => {
      if (isCovered) focused()
      isCovered = false
    })
    return () => {
      stopBlur()
      stopFocus()
    }
  }, [navigation])
}
