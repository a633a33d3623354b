import {useState} from 'react'
import {useLatest} from './useLatest'

type Handlers = Record<string, (...args: never[]) => unknown>

/**
 * Returns handlers that keep their identity across renders but call the latest versions, so unchanged rows don't
 * re-render.
 */
export function useStableHandlers<H extends Handlers>(handlers: H): H {
  const latest = useLatest(handlers)
  const [stable] = useState(() =>
    Object.fromEntries(
      Object.keys(handlers).map(name => [name, (...args: never[]) => latest.current[name]?.(...args)]),
    ),
  )
  return stable as H
}
