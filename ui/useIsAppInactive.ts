import {useEffect, useState} from 'react'
import {AppState} from 'react-native'

/** Whether iOS covers the app, for example with Control Center. Android never reports an app as inactive. */
export function useIsAppInactive(): boolean {
  const [isCovered, setCovered] = useState(false)
  useEffect(() => {
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'background') setCovered(state === 'inactive')
    })
    return () => subscription.remove()
  }, [])
  return isCovered
}
