import {useResume} from '@app/runtime/plugin/useResume'
import {useRef} from 'react'

/** For a page of another plug-in that is about to open: calls once, when the user comes back from it. */
export function useNextResume(): (then: () => void) => void {
  const waiting = useRef<() => void>(undefined)
  useResume(() => {
    const then = waiting.current
    waiting.current = undefined
    then?.()
  })
  return then => {
    waiting.current = then
  }
}
