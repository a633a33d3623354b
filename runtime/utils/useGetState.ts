import {type SetStateAction, useRef, useState} from 'react'

/** State with a getter that returns the latest value, even before the next render. */
export function useGetState<T>(initial: T | (() => T)) {
  const [state, setState] = useState(initial)
  const newest = useRef(state)
  const [{set, get}] = useState(() => ({
    set(next: SetStateAction<T>) {
      const value = next instanceof Function ? next(newest.current) : next
      newest.current = value
      setState(() => value)
    },
    get: () => newest.current,
  }))
  return [state, set, get] as const
}
