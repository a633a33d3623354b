import {expect, test} from 'vitest'
import {readScene} from './readScene'
import type {SceneInfo} from './types'
import {withSaved} from './withSaved'

test('a saved scene takes the place of its row alone, also where what is told of it can not be read', () => {
  const scenes = ['scene', 'auto'].map(smartType => readScene({id: 1, smartType, name: 'Night', sceneStatus: 'local'}))
  const saved = {id: '1', smartType: 'scene', name: 'Day', actionList: null} as unknown as SceneInfo
  expect(withSaved(scenes, saved)).toEqual([{...scenes[0], id: '1', name: 'Day'}, scenes[1]])
})
