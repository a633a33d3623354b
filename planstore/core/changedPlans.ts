import type {Id} from './types'

const listeners = new Set<(id: string) => void>()
let changedAt = 0

/** Plans that were changed here: what was read before, of them and of others that had their cameras, may mislead. */
export const changedPlans = {
  note(id: Id): void {
    changedAt = Date.now()
    for (const listener of listeners) listener(String(id))
  },
  /** Whether any was changed after that time. */
  since: (time: number): boolean => changedAt > time,
  subscribe(listener: (id: string) => void): () => void {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
