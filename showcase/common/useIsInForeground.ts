import {useEffect, useState} from 'react'
import {AppState} from 'react-native'

/** Whether the app is in the foreground. False while another app or a system dialog is in front. */
export function useIsInForeground(): boolean {
  const [isActive, setActive] = useState(true)
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => setActive(state === 'active'))
    return () => subscription.remove()
  }, [])
  return isActive
}
