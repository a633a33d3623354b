import {expect, test} from 'vitest'
import {mergeSavedScene} from './mergeSavedScene'
import {parseScene} from './parseScene'
import type {SceneInfo} from './types'

test('updates only the saved scene, even if some of its fields are invalid', () => {
  const scenes = ['scene', 'auto'].map(smartType => parseScene({id: 1, smartType, name: 'Night', sceneStatus: 'local'}))
  const saved = {id: '1', smartType: 'scene', name: 'Day', actionList: null} as unknown as SceneInfo
  expect(mergeSavedScene(scenes, saved)).toEqual([{...scenes[0], id: '1', name: 'Day'}, scenes[1]])
})
