import {useEffect, useState} from 'react'
import {AccessibilityInfo} from 'react-native'

/** Whether somebody has the page read out: nothing may then move by itself. */
export function useScreenReader(): boolean {
  const [isOn, setOn] = useState(false)
  useEffect(() => {
    const changes = AccessibilityInfo.addEventListener('screenReaderChanged', setOn)
    // A phone that can't tell has none.
    AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => setOn(false))
    return () => changes.remove()
  }, [])
  return isOn
}
