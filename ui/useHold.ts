import {createContext, use, useEffect, useEffectEvent, useRef, useState} from 'react'

type Hold = (isHeld: boolean) => void

/** Tells what can move around a slider, or a row that is swiped, that a finger is on it. */
export const HoldContext = createContext<Hold>(() => {})

/** For what a finger slides: keeps the page around it still. An iPhone would else scroll that with the same finger, or
 * swipe it away. */
export function useHold(): Hold {
  const tell = use(HoldContext)
  const held = useRef(false)
  function hold(isHeld: boolean) {
    if (isHeld === held.current) return
    held.current = isHeld
    tell(isHeld)
  }
  // One that goes under the finger never hears that it has left.
  const letGo = useEffectEvent(() => hold(false))
  useEffect(() => () => letGo(), [])
  return hold
}

/** For what can move: whether it has to keep still, and what the context in it gets. */
export function useHeld(): [boolean, Hold] {
  const around = use(HoldContext)
  const [isHeld, setHeld] = useState(false)
  const hold = (isHeld: boolean) => {
    setHeld(isHeld)
    around(isHeld)
  }
  return [isHeld, hold]
}
