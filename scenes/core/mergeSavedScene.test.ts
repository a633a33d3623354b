import {expect, test} from 'vitest'
import {mergeSavedScene} from './mergeSavedScene'
import {parseScene} from './parseScene'
import type {SceneInfo} from './types'

const manualScene = parseScene({id: 1, smartType: 'scene', name: 'Night', sceneStatus: 'local'})
const automationWithSameId = parseScene({id: 1, smartType: 'auto', name: 'Weekday lights'})

test('updates only the scene of the same type, even if its ID has become a string', () => {
  const saved: Partial<SceneInfo> = {id: '1', smartType: 'scene', name: 'Day'}
  expect(mergeSavedScene([manualScene, automationWithSameId], saved)).toEqual([
    {...manualScene, id: '1', name: 'Day'},
    automationWithSameId,
  ])
})

test('replaces invalid fields of the saved scene with their defaults', () => {
  const saved = {id: 1, smartType: 'scene', actionList: null} as unknown as Partial<SceneInfo>
  expect(mergeSavedScene([manualScene], saved)).toEqual([{...manualScene, actionList: []}])
})
