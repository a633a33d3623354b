import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {removeCachedScene, SCENE_CACHE_KEY} from './sceneCache'
import {storage} from './storage'

test("doesn't create a missing scene cache when a scene is removed", async () => {
  simulatePhone()
  await removeCachedScene('1001', {id: 1})
  // The empty list in a new cache would mean that the home has no scenes.
  expect(await storage.get(SCENE_CACHE_KEY.replace('FamilyId', '1001'))).toBeNull()
})
