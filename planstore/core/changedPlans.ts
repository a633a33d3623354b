import {dispatch, readStore} from './appModel'
import {withLoading} from './loading'
import type {Id} from './types'

const listeners = new Set<(id: string) => void>()

/**
 * Records when plans are changed on this phone. Data read before that may be outdated, also for other plans, as cameras
 * may have moved between them.
 */
export const changedPlans = {
  note(id: Id): void {
    dispatch.dataCache.update({plansChangedAt: Date.now()})
    for (const listener of listeners) listener(String(id))
  },
  /**
   * Whether any plan was changed after the given time. A change dated in the future was recorded while the clock was
   * ahead, and doesn't count.
   */
  since(time: number): boolean {
    const {plansChangedAt} = readStore().dataCache
    return plansChangedAt > time && plansChangedAt <= Date.now()
  },
  subscribe(listener: (id: string) => void): () => void {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}

/**
 * Waits for `reading`, which refetches the data from `readAt`. If plans have changed since then, an overlay covers the
 * outdated screen meanwhile.
 */
export const readAnew = <T>(reading: Promise<T>, readAt = 0): Promise<T> =>
  changedPlans.since(readAt) ? withLoading(reading) : reading
