import {useLatest} from '@app/ui/useLatest'
import {useEffect, useState} from 'react'
import {useContainer} from '../../../core/containers'
import {explainRefusal} from '../refusals/explainRefusal'
import {isStillSold, type OnSale, type Tapped} from './isStillSold'

/** Taps that wait for a load; they learn whether the page is still there. */
type Waiting = Set<(isHere: boolean) => void>

function release(waiting: Waiting, isHere: boolean) {
  for (const goOn of waiting) goOn(isHere)
  waiting.clear()
}

/**
 * Compares what was tapped with what the page sells once a running load has ended. If that differs, the user is told and the
 * answer is no. A page that doesn't say what it sells is taken at its word.
 */
export function useOnSale(onSale?: OnSale): (tapped: Tapped) => Promise<boolean> {
  const container = useContainer()
  const latest = useLatest(onSale)
  const [waiting] = useState<Waiting>(() => new Set())
  const isBusy = onSale?.isBusy ?? false
  useEffect(() => {
    if (!isBusy) release(waiting, true)
  }, [isBusy, waiting])
  useEffect(() => () => release(waiting, false), [waiting])

  return async tapped => {
    if (latest.current?.isBusy && !(await new Promise<boolean>(goOn => waiting.add(goOn)))) return false
    if (!latest.current || isStillSold(tapped, latest.current)) return true
    void explainRefusal({failure: {code: 13405}}, container)
    return false
  }
}
