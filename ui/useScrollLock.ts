import {createContext, use, useEffect, useEffectEvent, useRef, useState} from 'react'

type SetScrollLock = (isHeld: boolean) => void

/** Tells the surrounding scroll views and screens whether a slider or row inside them is being dragged. */
export const ScrollLockContext = createContext<SetScrollLock>(() => {})

/** Returns a function that locks the page during a drag. Otherwise iOS would scroll it or swipe it back. */
export function useScrollLock(): SetScrollLock {
  const setParentLock = use(ScrollLockContext)
  const held = useRef(false)
  function hold(isHeld: boolean) {
    if (isHeld === held.current) return
    held.current = isHeld
    setParentLock(isHeld)
  }
  // A control that unmounts during a drag never receives the end of the touch, so unlock the page here.
  const unlock = useEffectEvent(() => hold(false))
  useEffect(() => () => unlock(), [])
  return hold
}

/** Returns whether a scroll view or screen must keep still, and the `ScrollLockContext` value for its children. */
export function useScrollLockState(): [boolean, SetScrollLock] {
  const setParentLock = use(ScrollLockContext)
  const [isHeld, setHeld] = useState(false)
  const hold = (isHeld: boolean) => {
    setHeld(isHeld)
    setParentLock(isHeld)
  }
  return [isHeld, hold]
}
