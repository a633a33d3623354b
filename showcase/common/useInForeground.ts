import {useEffect, useState} from 'react'
import {AppState} from 'react-native'

/** false while the phone shows another app, or a question of its own. */
export function useInForeground(): boolean {
  const [isActive, setActive] = useState(true)
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => setActive(state === 'active'))
    return () => subscription.remove()
  }, [])
  return isActive
}
