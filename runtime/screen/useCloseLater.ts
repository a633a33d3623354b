import {useEffect, useRef} from 'react'

/** Closes the screen after so many milliseconds, unless it is gone by then. */
export function useCloseLater(close: () => void): (ms: number) => void {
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
    // An answer may come after the user has left: what lies under the screen stays open.
    if (!isGone.current) timer.current = setTimeout(close, ms)
  }
}
