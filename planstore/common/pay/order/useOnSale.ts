import {useLatest} from '@app/ui/useLatest'
import {useEffect, useState} from 'react'
import {useContainer} from '../../../core/containers'
import {explainRefusal} from '../refusals/explainRefusal'
import {isStillSold, type OnSale, type Tapped} from './isStillSold'

/** Callbacks of taps that wait for the offers to load. They are called with false if the page has been unmounted. */
type Waiting = Set<(isHere: boolean) => void>

function release(waiting: Waiting, isHere: boolean) {
  for (const goOn of waiting) goOn(isHere)
  waiting.clear()
}

/**
 * Returns a function that waits for the page's offers to load and checks whether the tapped one is still sold on terms
 * that are no worse. If not, it tells the user and returns false. Without `onSale`, it always returns true.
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
