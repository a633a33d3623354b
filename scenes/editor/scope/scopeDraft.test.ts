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
  ['a new state joins the list', [late('c', true)], 'abc'],
  ['heard twice it joins once', [late('c', true), late('c', false)], 'abc'],
  [
    'while rows are deleted it joins those that are left',
    [{type: 'rearrange'}, {type: 'choose', key: 'a'}, {type: 'deleteChosen'}, late('c', true), {type: 'keep'}],
    'bc',
  ],
  [
    'for a deleted row it changes nothing',
    [{type: 'rearrange'}, {type: 'choose', key: 'a'}, {type: 'deleteChosen'}, {type: 'keep'}, late('a', false)],
    'b',
  ],
])('a late answer: %s', (_case, actions, keys) => {
  const {statusConditionList} = actions.reduce(scopeReducer, opened)
  expect(statusConditionList.map(({renderKey}) => renderKey).join('')).toBe(keys)
})
