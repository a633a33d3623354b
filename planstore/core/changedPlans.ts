import type {Id} from './types'

const changed = new Set<string>()
const listeners = new Set<(id: string) => void>()
let changedAt = 0

/** Plans that were changed here and not read since: what is known of them may mislead. */
export const changedPlans = {
  note(id: Id): void {
    changed.add(String(id))
    changedAt = Date.now()
    for (const listener of listeners) listener(String(id))
  },
  /** Whoever reads a plan anew learns here, once, that it was changed. */
  take: (id: Id): boolean => changed.delete(String(id)),
  /** Whether any was changed after that time: what several plans tell together was true before. */
  since: (time: number): boolean => changedAt > time,
  subscribe(listener: (id: string) => void): () => void {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
