import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {KEPT_SCENES, keepDeleted} from './keptScenes'
import {storage} from './storage'

test("doesn't create a scene cache where there is none", async () => {
  simulatePhone()
  await keepDeleted('1001', {id: 1})
  expect(await storage.get(KEPT_SCENES.replace('FamilyId', '1001'))).toBeNull()
})
