import type {Id} from './types'

const changed = new Set<string>()
const listeners = new Set<(id: string) => void>()

/** Plans that were changed here and not read since: what is known of them may mislead. */
export const changedPlans = {
  note(id: Id): void {
    changed.add(String(id))
    for (const listener of listeners) listener(String(id))
  },
  /** Whoever reads a plan anew learns here, once, that it was changed. */
  take: (id: Id): boolean => changed.delete(String(id)),
  subscribe(listener: (id: string) => void): () => void {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
