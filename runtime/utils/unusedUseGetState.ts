import {type SetStateAction, useRef, useState} from 'react'

// No plug-in uses this hook yet.

/** State with a getter that returns the latest value, even before the next render. */
export function useGetState<T>(initial: T | (() => T)) {
  const [state, setState] = useState(initial)
  const latestState = useRef(state)
  // Both functions stay the same on every render.
  const [{set, get}] = useState(() => ({
    set(next: SetStateAction<T>) {
      const value = next instanceof Function ? next(latestState.current) : next
      latestState.current = value
      setState(() => value)
    },
    get: () => latestState.current,
  }))
  return [state, set, get] as const
}
