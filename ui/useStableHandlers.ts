import {useState} from 'react'
import {useLatest} from './useLatest'

type Handlers = Record<string, (...args: never[]) => unknown>

/** The same functions at every render, each doing what the latest render says: rows that didn't change aren't drawn anew. */
export function useStableHandlers<H extends Handlers>(handlers: H): H {
  const latest = useLatest(handlers)
  const [stable] = useState(() =>
    Object.fromEntries(
      Object.keys(handlers).map(name => [name, (...args: never[]) => latest.current[name]?.(...args)]),
    ),
  )
  return stable as H
}
