import {useEffect, useEffectEvent} from 'react'
import type {PagedListSnapshot} from './createPagedList'

/** Calls `onEnded` once all lists have loaded, or when one of them has failed. */
export function useOnLoadEnded(
  lists: readonly PagedListSnapshot<unknown>[],
  onEnded: (isLoaded: boolean) => void,
): void {
  const isLoaded = lists.every(list => list.isLoaded)
  const hasFailed = lists.some(list => list.failed)
  const notify = useEffectEvent(() => onEnded(isLoaded))
  useEffect(() => {
    if (isLoaded || hasFailed) notify()
  }, [isLoaded, hasFailed])
}
