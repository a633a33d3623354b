import {isSameId} from '@app/runtime/parse/isSameId'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import {storage} from './storage'
import type {SceneInfo} from './types'

/** Storage key of a home's cached scene lists. "FamilyId" is a placeholder for the home's ID. */
export const SCENE_CACHE_KEY = 'RN_REZodozodarori_Data_FamilyId_Custom'

type CachedScene = Partial<SceneInfo>

/** Updates a cached scene after a save, so that the old version can't be opened before the list is refetched. */
export const updateCachedScene = (familyId: string, saved: CachedScene): Promise<void> =>
  changeCachedScene(familyId, saved, scene => ({...scene, ...saved}))

export const removeCachedScene = (familyId: string, deleted: CachedScene): Promise<void> =>
  changeCachedScene(familyId, deleted, () => [])

const changeCachedScene = (
  familyId: string,
  {id, smartType}: CachedScene,
  apply: (scene: CachedScene) => CachedScene | [],
) =>
  storage.update(SCENE_CACHE_KEY.replace('FamilyId', familyId), (stored: unknown) => {
    const cache = toRecord(stored)
    // Don't create a missing cache, as its empty list would mean that the home has no scenes.
    if (!cache) return stored
    const list = smartType === 'auto' ? 'autoList' : 'sceneList'
    const scenes = toRecords<CachedScene>(cache[list])
    return {...cache, [list]: scenes.flatMap(scene => (isSameId(scene.id, id) ? apply(scene) : scene))}
  })
