import {createContext, use, useEffect, useEffectEvent, useRef, useState} from 'react'

type Hold = (isHeld: boolean) => void

/** Tells the surrounding scroll views and screens whether a slider or row inside them is being dragged. */
export const HoldContext = createContext<Hold>(() => {})

/** Returns a function that holds the page still during a drag. Otherwise iOS would scroll it or swipe it back. */
export function useHold(): Hold {
  const tell = use(HoldContext)
  const held = useRef(false)
  function hold(isHeld: boolean) {
    if (isHeld === held.current) return
    held.current = isHeld
    tell(isHeld)
  }
  // A control that unmounts during a drag never receives the end of the touch, so it lets go here.
  const letGo = useEffectEvent(() => hold(false))
  useEffect(() => () => letGo(), [])
  return hold
}

/** Returns whether a scroll view or screen must keep still, and the `HoldContext` value for its children. */
export function useHeld(): [boolean, Hold] {
  const around = use(HoldContext)
  const [isHeld, setHeld] = useState(false)
  const hold = (isHeld: boolean) => {
    setHeld(isHeld)
    around(isHeld)
  }
  return [isHeld, hold]
}
