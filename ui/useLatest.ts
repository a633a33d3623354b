import {type RefObject, useLayoutEffect, useRef} from 'react'

/** Returns a ref to the value of the latest render, for callbacks that outlive the render that created them. */
export function useLatest<T>(value: T): RefObject<T> {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
