import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native'
import {type RefObject, useEffect, useEffectEvent} from 'react'
import {onHardwareBack} from '../phone/onHardwareBack'
import type {BackGuards} from './useBackGuard'

interface BackOptions {
  isInFront: boolean
  guards: BackGuards
  /** Empty as long as no screen shows. */
  stack: RefObject<NavigationContainerRef<ParamListBase> | null>
}

/** The phone's back key belongs to the root in front alone. */
export function useBack({isInFront, ...root}: BackOptions): void {
  const press = useEffectEvent(() => isInFront && goBack(root))
  useEffect(() => {
    const subscription = onHardwareBack(() => press())
    return () => subscription.remove()
  }, [])
}

/** What lies over the page has taken the key already. Then the screen's own guard, then the stack; else the host closes the page. */
function goBack({guards, stack}: Omit<BackOptions, 'isInFront'>): boolean {
  if ([...guards].reverse().some(guard => guard())) return true
  if (!stack.current?.canGoBack()) return false
  stack.current.goBack()
  return true
}
