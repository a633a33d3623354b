import {dispatch, readStore} from './appModel'
import {withLoading} from './loading'
import type {Id} from './types'

const listeners = new Set<(id: string) => void>()

/** Plans that were changed here: what was read before, of them and of others that had their cameras, may mislead. */
export const changedPlans = {
  note(id: Id): void {
    dispatch.dataCache.update({plansChangedAt: Date.now()})
    for (const listener of listeners) listener(String(id))
  },
  /** Whether any was changed after that time. A change from the future was made while the clock was ahead. */
  since(time: number): boolean {
    const {plansChangedAt} = readStore().dataCache
    return plansChangedAt > time && plansChangedAt <= Date.now()
  },
  subscribe(listener: (id: string) => void): () => void {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}

/** Reads anew what was read at that time. After a change of plans the screen is covered meanwhile: what it shows was true before. */
export const readAnew = <T>(reading: Promise<T>, readAt = 0): Promise<T> =>
  changedPlans.since(readAt) ? withLoading(reading) : reading
