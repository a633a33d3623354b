import {expect, test} from 'vitest'
import {parseScene} from './parseScene'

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
  ['returns an empty manual scene for undefined', undefined, empty],
  ['returns an empty manual scene for invalid JSON', 'not JSON', empty],
  ['returns an empty manual scene for an array', [1], empty],
  ['parses a JSON string and keeps unknown fields', '{"id": 7, "sort": 3}', {...empty, id: 7, sort: 3}],
  ['replaces invalid values with defaults', {name: null, matchType: '', actionList: 'x', precondition: null}, empty],
  ['keeps the empty precondition of a scheduled automation', {precondition: ''}, {...empty, precondition: ''}],
  ['accepts a number as the homepage flag', {showHomepage: 1}, {...empty, showHomepage: true}],
  ['accepts strings as flags', {showHomepage: '0', enable: '1'}, {...empty, showHomepage: false, enable: true}],
  [
    'drops invalid actions and repairs fields that would break their rows',
    {actionList: [null, {entityType: 'DEVICE', delayTime: 3, exterior: null}]},
    {...empty, actionList: [{entityType: 'DEVICE', delayTime: 3, exterior: [], properties: {}}]},
  ],
])('%s', (_case, raw, scene) => {
  expect(parseScene(raw)).toEqual(scene)
})
