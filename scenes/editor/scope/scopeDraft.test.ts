import {expect, test} from 'vitest'
import type {ConditionItem} from '../../core/types'
import {type ScopeDraft, type ScopeDraftAction, scopeDraftReducer} from './scopeDraft'

const createCondition = (renderKey: string) =>
  ({entityType: 'DEVICE', entityId: 'd4', entityName: 'Door', properties: {16300: '0'}, renderKey}) as ConditionItem
const opened: ScopeDraft = {
  statusMatchType: 'ANY',
  statusConditionList: [createCondition('a'), createCondition('b')],
  edited: false,
}
const createResultAction = (key: string, isNew: boolean): ScopeDraftAction => ({
  type: 'answered',
  list: 'statusConditionList',
  item: createCondition(key),
  isNew,
})

test.each<[string, ScopeDraftAction[], string]>([
  ['a new condition is added', [createResultAction('c', true)], 'abc'],
  [
    'a new condition that arrives twice is added once',
    [createResultAction('c', true), createResultAction('c', false)],
    'abc',
  ],
  [
    'a condition that arrives in edit mode is added to the remaining rows',
    [
      {type: 'rearrange'},
      {type: 'choose', key: 'a'},
      {type: 'deleteChosen'},
      createResultAction('c', true),
      {type: 'apply'},
    ],
    'bc',
  ],
  [
    'a condition whose row was deleted is ignored',
    [
      {type: 'rearrange'},
      {type: 'choose', key: 'a'},
      {type: 'deleteChosen'},
      {type: 'apply'},
      createResultAction('a', false),
    ],
    'b',
  ],
])('late result: %s', (_case, actions, keys) => {
  const {statusConditionList} = actions.reduce(scopeDraftReducer, opened)
  expect(statusConditionList.map(({renderKey}) => renderKey).join('')).toBe(keys)
})
