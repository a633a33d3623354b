import {useEffect, useState} from 'react'
import {AccessibilityInfo} from 'react-native'

/** Whether a screen reader is on. Content must not move on its own then. */
export function useIsScreenReaderOn(): boolean {
  const [isOn, setOn] = useState(false)
  useEffect(() => {
    const changes = AccessibilityInfo.addEventListener('screenReaderChanged', setOn)
    // If the phone can't report it, assume that no screen reader is on.
    AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => setOn(false))
    return () => changes.remove()
  }, [])
  return isOn
}
