import {sameId} from '@app/runtime/read/sameId'
import {storage} from './storage'
import type {Id} from './types'

const KEY = 'SmartSceneRecommendTemplateNewSceneIds'
const listOf = (stored: unknown): Id[] => (Array.isArray(stored) ? stored : [])

/** Ids of the scenes that were built from templates and not opened since: their cards carry a badge. */
export const newSceneIds = {
  get: async (): Promise<Id[]> => listOf(await storage.get(KEY)),
  add: (id: Id): Promise<void> => storage.update(KEY, (stored: unknown) => [...listOf(stored), id]),
  /** Tells the ids that are left. */
  async remove(id: Id | undefined): Promise<Id[]> {
    await storage.update(KEY, (stored: unknown) => listOf(stored).filter(one => !sameId(one, id)))
    return newSceneIds.get()
  },
  clear: (): Promise<void> => storage.save(KEY, []),
}
