import {useEffect, useRef} from 'react'

/** Closes the screen after so many milliseconds, unless it is gone by then. */
export function useCloseLater(close: () => void): (ms: number) => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  return ms => {
    clearTimeout(timer.current)
    timer.current = setTimeout(close, ms)
  }
}
