import {useEffect, useRef} from 'react'

/**
 * Returns a function that calls `run` after the given number of milliseconds, unless the component has unmounted by
 * then. A new call replaces a pending one.
 */
export function useDelayedCall(run: () => void): (ms: number) => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false
    return () => {
      isGone.current = true
      clearTimeout(timer.current)
    }
  }, [])
  return ms => {
    clearTimeout(timer.current)
    // A response may arrive after the user has left. If `run` closes the screen, it would then close the one below.
    if (!isGone.current) timer.current = setTimeout(run, ms)
  }
}
