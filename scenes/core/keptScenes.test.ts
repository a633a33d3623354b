import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {KEPT_SCENES, keepDeleted} from './keptScenes'
import {storage} from './storage'

test('where the phone keeps no scenes, what is done to one does not make it keep an empty list', async () => {
  simulatePhone()
  await keepDeleted('1001', {id: 1})
  expect(await storage.get(KEPT_SCENES.replace('FamilyId', '1001'))).toBeNull()
})
