import {dispatch, readStore} from './appModel'
import {withLoading} from './loading'
import type {Id} from './types'

const listeners = new Set<(id: string) => void>()

/**
 * The last plan change on this phone. Data fetched before it may be outdated, even for other plans, because cameras can
 * move between plans.
 */
export const planChanges = {
  /** Records a change of the plan with this ID. The ID is empty if it isn't known which plan has changed. */
  record(id: Id): void {
    dispatch.dataCache.update({plansChangedAt: Date.now()})
    for (const listener of listeners) listener(String(id))
  },
  /**
   * Whether any plan was changed after the given time. Ignores a change dated in the future, which was recorded while
   * the clock was ahead.
   */
  hasChangedSince(time: number): boolean {
    const {plansChangedAt} = readStore().dataCache
    return plansChangedAt > time && plansChangedAt <= Date.now()
  },
  subscribe(listener: (id: string) => void): () => void {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}

/**
 * Waits for `reading`. If plans have changed since `readAt`, when the shown data was fetched, a loading overlay covers
 * the screen meanwhile.
 */
export const withLoadingIfStale = <T>(reading: Promise<T>, readAt = 0): Promise<T> =>
  planChanges.hasChangedSince(readAt) ? withLoading(reading) : reading
