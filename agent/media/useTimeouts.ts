import {useEffect, useRef} from 'react'

/** Returns a function like `setTimeout`. Calls that are still pending when the component unmounts are dropped. */
export function useTimeouts() {
  const timers = useRef<ReturnType<typeof setTimeout>[]>([])
  useEffect(
    () => () => {
      for (const timer of timers.current) clearTimeout(timer)
    },
    [],
  )
  return (run: () => void, delayMs: number) => {
    timers.current.push(setTimeout(run, delayMs))
  }
}
