import {expect, test} from 'vitest'
import {createSceneDraft} from './createSceneDraft'
import {getSaveBlocker, type SaveBlocker} from './getSaveBlocker'
import type {SceneDraft} from './sceneDraft'

/** Automation with unsaved changes that can be saved. */
const automation: SceneDraft = {
  ...createSceneDraft({id: 11, name: 'Welcome', picture: 'p', smartType: 'auto'}, {isFromAgent: false, zone: ''}),
  conditionList: [{entityType: 'GEOINTO', properties: {address: 'Home', latitude: 52.5, longitude: 13.4}}],
  actionList: [{entityType: 'SCENE', entityId: 1, properties: {}}],
  edited: true,
}

test.each<[string, Partial<SceneDraft>, SaveBlocker]>([
  ['an unchanged scene', {edited: false}, 'unchanged'],
  ['an automation without conditions', {conditionList: []}, 'condition'],
  ['a scene without actions', {actionList: []}, 'action'],
  [
    'a place without a longitude',
    {conditionList: [{entityType: 'GEOINTO', properties: {address: 'Home', latitude: 52.5}}]},
    'place',
  ],
  ['an existing scene without a name', {name: ''}, 'name'],
])('blocks saving %s', (_name, fields, blocker) => {
  expect(getSaveBlocker({...automation, ...fields})).toBe(blocker)
})

test.each<[string, Partial<SceneDraft>]>([
  ['a manual scene without conditions', {smartType: 'scene', conditionList: []}],
  [
    'a place on the equator',
    {conditionList: [{entityType: 'GEOINTO', properties: {address: 'Home', latitude: 0, longitude: 9.4}}]},
  ],
  ['a new scene without a name, as it gets one when it is saved', {id: undefined, name: '', picture: ''}],
])('allows saving %s', (_name, fields) => {
  expect(getSaveBlocker({...automation, ...fields})).toBeUndefined()
})
