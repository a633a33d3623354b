import {useEffect, useRef} from 'react'

/**
 * Returns a function that closes the screen after the given number of milliseconds, unless it has unmounted by then.
 */
export function useDelayedCall(close: () => void): (ms: number) => void {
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
    // A response may arrive after the user has left. Closing now would close the screen below.
    if (!isGone.current) timer.current = setTimeout(close, ms)
  }
}
