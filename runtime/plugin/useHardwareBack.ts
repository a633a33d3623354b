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
export function useHardwareBack({isInFront, guards, stack}: BackOptions): void {
  const handleBack = useEffectEvent(() => isInFront && goBack(guards, stack))
  useEffect(() => {
    const subscription = onHardwareBack(() => handleBack())
    return () => subscription.remove()
  }, [])
}

/**
 * Calls the guards of all screens, of which only that of the focused screen can handle the back button. If it doesn't,
 * the navigator goes back. On the first screen, returns false, so that the host closes the container.
 */
function goBack(guards: BackGuards, stack: BackOptions['stack']): boolean {
  const newestFirst = [...guards].reverse()
  for (const guard of newestFirst) {
    const isHandled = guard()
    if (isHandled) return true
  }
  if (!stack.current?.canGoBack()) return false
  stack.current.goBack()
  return true
}
