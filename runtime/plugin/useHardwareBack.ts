import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native'
import {type RefObject, useEffect, useEffectEvent} from 'react'
import {onHardwareBack} from '../phone/onHardwareBack'
import type {BackGuards} from './useBackGuard'

interface BackOptions {
  isInFront: boolean
  guards: BackGuards
  /** Null until a screen is shown. */
  stack: RefObject<NavigationContainerRef<ParamListBase> | null>
}

/** Handles the phone's back button in the root that is in front, unless an open overlay has already handled it. */
export function useHardwareBack({isInFront, ...root}: BackOptions): void {
  const press = useEffectEvent(() => isInFront && goBack(root))
  useEffect(() => {
    const subscription = onHardwareBack(() => press())
    return () => subscription.remove()
  }, [])
}

/**
 * Tries the visible screen's guard, then the navigator. Returns false if neither handles the back button, so that the
 * host closes the container.
 */
function goBack({guards, stack}: Omit<BackOptions, 'isInFront'>): boolean {
  if ([...guards].reverse().some(guard => guard())) return true
  if (!stack.current?.canGoBack()) return false
  stack.current.goBack()
  return true
}
