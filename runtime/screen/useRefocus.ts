import {NavigationContext} from '@react-navigation/native'
import {useContext, useEffect, useEffectEvent} from 'react'

/**
 * Hears that the user comes to the screen from another one of its stack, but not its opening. One that was opened beneath
 * another hears its first time, too. Nothing where there are no screens.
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
