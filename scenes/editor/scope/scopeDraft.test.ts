import {expect, test} from 'vitest'
import type {ConditionItem} from '../../core/types'
import {type ScopeAction, type ScopeDraft, scopeReducer} from './scopeDraft'

const state = (renderKey: string) =>
  ({entityType: 'DEVICE', entityId: 'd4', entityName: 'Door', properties: {16300: '0'}, renderKey}) as ConditionItem
const opened: ScopeDraft = {
  statusMatchType: 'ANY',
  statusConditionList: [state('a'), state('b')],
  edited: false,
}
const late = (key: string, isNew: boolean): ScopeAction => ({
  type: 'answered',
  list: 'statusConditionList',
  item: state(key),
  isNew,
})

test.each<[string, ScopeAction[], string]>([
  ['a new condition is added', [late('c', true)], 'abc'],
  ['a new condition that arrives twice is added once', [late('c', true), late('c', false)], 'abc'],
  [
    'a condition that arrives in edit mode is added to the remaining rows',
    [{type: 'rearrange'}, {type: 'choose', key: 'a'}, {type: 'deleteChosen'}, late('c', true), {type: 'keep'}],
    'bc',
  ],
  [
    'a condition whose row was deleted is ignored',
    [{type: 'rearrange'}, {type: 'choose', key: 'a'}, {type: 'deleteChosen'}, {type: 'keep'}, late('a', false)],
    'b',
  ],
])('late result: %s', (_case, actions, keys) => {
  const {statusConditionList} = actions.reduce(scopeReducer, opened)
  expect(statusConditionList.map(({renderKey}) => renderKey).join('')).toBe(keys)
})
