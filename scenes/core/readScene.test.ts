import {expect, test} from 'vitest'
import {readScene} from './readScene'

const empty = {
  name: '',
  picture: '',
  smartType: 'scene',
  homeType: 'customize',
  showHomepage: false,
  matchType: 'ANY',
  statusMatchType: 'ANY',
  conditionList: [],
  statusConditionList: [],
  actionList: [],
  precondition: {},
}

test.each<[string, unknown, object]>([
  ['nothing is a new manual scene', undefined, empty],
  ['so is text that is no record', 'not JSON', empty],
  ['and a list', [1], empty],
  ['JSON text is read, unknown fields stay', '{"id": 7, "sort": 3}', {...empty, id: 7, sort: 3}],
  ['what is unusable takes its default', {name: null, matchType: '', actionList: 'x', precondition: null}, empty],
  ['a schedule leaves no period', {precondition: ''}, {...empty, precondition: ''}],
  ['the homepage flag may be a number', {showHomepage: 1}, {...empty, showHomepage: true}],
  ['or a text', {showHomepage: '0'}, empty],
  [
    'actions lose what rows could stumble over',
    {actionList: [null, {entityType: 'DEVICE', delayTime: 3, exterior: null}]},
    {...empty, actionList: [{entityType: 'DEVICE', delayTime: 3, exterior: [], properties: {}}]},
  ],
])('%s', (_case, raw, scene) => {
  expect(readScene(raw)).toEqual(scene)
})
