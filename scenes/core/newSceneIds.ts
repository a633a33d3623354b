import {isSameId} from '@app/runtime/parse/isSameId'
import {storage} from './storage'
import type {Id} from './types'

const KEY = 'SmartSceneRecommendTemplateNewSceneIds'
const toIdList = (stored: unknown): Id[] => (Array.isArray(stored) ? stored : [])

/** IDs of scenes that were recently created from templates and not opened since. Their cards show a badge. */
export const newSceneIds = {
  get: async (): Promise<Id[]> => toIdList(await storage.get(KEY)),
  add: (id: Id): Promise<void> => storage.update(KEY, (stored: unknown) => [...toIdList(stored), id]),
  /** Removes an ID and returns the remaining ones. */
  async remove(id: Id | undefined): Promise<Id[]> {
    await storage.update(KEY, (stored: unknown) => toIdList(stored).filter(one => !isSameId(one, id)))
    return newSceneIds.get()
  },
  clear: (): Promise<void> => storage.save(KEY, []),
}
