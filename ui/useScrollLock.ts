import {createContext, use, useEffect, useEffectEvent, useRef, useState} from 'react'

type SetScrollLock = (isLocked: boolean) => void

/** Tells the surrounding scroll views and screens whether a slider or row inside them is being dragged. */
export const ScrollLockContext = createContext<SetScrollLock>(() => {})

/** Returns a function that locks the page during a drag. Otherwise iOS would scroll it or swipe it back. */
export function useScrollLock(): SetScrollLock {
  const setParentLock = use(ScrollLockContext)
  const locked = useRef(false)
  function lock(isLocked: boolean) {
    if (isLocked === locked.current) return
    locked.current = isLocked
    setParentLock(isLocked)
  }
  // A control that unmounts during a drag never receives the end of the touch, so unlock the page here.
  const unlock = useEffectEvent(() => lock(false))
  useEffect(() => () => unlock(), [])
  return lock
}

/** Returns whether a scroll view or screen must keep still, and the `ScrollLockContext` value for its children. */
export function useScrollLockState(): [boolean, SetScrollLock] {
  const setParentLock = use(ScrollLockContext)
  const [isLocked, setLocked] = useState(false)
  const lock = (shouldLock: boolean) => {
    setLocked(shouldLock)
    setParentLock(shouldLock)
  }
  return [isLocked, lock]
}
