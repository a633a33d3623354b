import {isSameId} from '@app/runtime/parse/isSameId'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import {storage} from './storage'
import type {SceneInfo, SmartType} from './types'

/** Storage key of a home's cached scene lists. "FamilyId" is a placeholder for the home's ID. */
export const SCENE_CACHE_KEY = 'RN_REZodozodarori_Data_FamilyId_Custom'

type CachedScene = Partial<SceneInfo>

/** Updates a cached scene after a save, so that the old version can't be opened before the list is refetched. */
export const updateCachedScene = (familyId: string, saved: CachedScene): Promise<void> =>
  changeCachedList(familyId, saved.smartType, scenes =>
    scenes.map(scene => (isSameId(scene.id, saved.id) ? {...scene, ...saved} : scene)),
  )

export const removeCachedScene = (familyId: string, deleted: CachedScene): Promise<void> =>
  changeCachedList(familyId, deleted.smartType, scenes => scenes.filter(scene => !isSameId(scene.id, deleted.id)))

const changeCachedList = (
  familyId: string,
  smartType: SmartType | undefined,
  change: (scenes: CachedScene[]) => CachedScene[],
) =>
  storage.update(SCENE_CACHE_KEY.replace('FamilyId', familyId), (stored: unknown) => {
    const cache = toRecord(stored)
    // Don't create a missing cache, as its empty list would mean that the home has no scenes.
    if (!cache) return stored
    const listName = smartType === 'auto' ? 'autoList' : 'sceneList'
    const scenes = toRecords<CachedScene>(cache[listName])
    return {...cache, [listName]: change(scenes)}
  })
