import {describe, expect, test} from 'vitest'
import type {ActionItem, ConditionItem} from '../../core/types'
import {type Draft, type DraftAction, draftReducer} from './draft'
import {openDraft} from './openDraft'
import {automationBody} from './saveBody'
import {whatBlocksSaving} from './whatBlocksSaving'

const trigger = (renderKey: string, more = {}) =>
  ({
    entityType: 'DEVICE',
    entityId: 'd1',
    entityName: 'Door',
    properties: {open: ''},
    renderKey,
    ...more,
  }) as ConditionItem
const schedule: ConditionItem = {entityType: 'TIMING', properties: {cron: '0 0 8 ? * MON'}, renderKey: 't'}
const action = (renderKey: string, more = {}) =>
  ({entityType: 'DEVICE', entityId: 'd5', entityName: 'Lamp', properties: {on: ''}, renderKey, ...more}) as ActionItem

const saved: Draft = {
  ...openDraft({id: 11, name: 'Door', picture: 'p', smartType: 'auto'}, {isFromAgent: false, zone: ''}),
  conditionList: [trigger('a'), trigger('b')],
  actionList: [action('x'), action('y')],
}
const after = (...actions: DraftAction[]) => actions.reduce(draftReducer, saved)
const keys = (items: readonly {renderKey?: string}[]) => items.map(({renderKey}) => renderKey).join('')

describe('an answer of another screen', () => {
  const answer = (item: ActionItem, isNew = false): DraftAction => ({type: 'answered', list: 'actionList', item, isNew})

  test('changes its row and leaves what it does not say', () => {
    const delay = {minute: 1, second: 0}
    const {actionList} = after({type: 'delayed', key: 'y', delay}, answer(action('y', {properties: {off: ''}})))
    expect(actionList[1]).toEqual(action('y', {properties: {off: ''}, delay}))
  })

  test('comes late: what was changed meanwhile stays, and a deleted row stays away', () => {
    const draft = after({type: 'removed', list: 'actionList', key: 'y'}, answer(action('z'), true), answer(action('y')))
    expect(keys(draft.actionList)).toBe('xz')
  })

  test('comes twice and counts once', () => {
    expect(keys(after(answer(action('z'), true), answer(action('z'), true)).actionList)).toBe('xyz')
  })

  test('comes in edit mode and stays, whether the new order is kept or not', () => {
    const reorder: DraftAction = {type: 'reorder', list: 'actionList', items: [action('y'), action('x')]}
    const steps: DraftAction[] = [{type: 'rearrange'}, reorder, answer(action('z'), true)]
    expect(keys(after(...steps, {type: 'keep'}).actionList)).toBe('yxz')
    expect(keys(after(...steps, {type: 'drop'}).actionList)).toBe('xyz')
  })

  test('comes while the scene is being saved: it is still to be saved', () => {
    const sent = after({type: 'changed', fields: {matchType: 'ALL'}})
    const isSaved: DraftAction = {type: 'saved', id: 11, sent}
    expect(draftReducer(sent, isSaved).edited).toBe(false)
    expect(draftReducer(draftReducer(sent, answer(action('z'), true)), isSaved).edited).toBe(true)
  })
})

test('while an automation has a schedule, its period is left out and kept', () => {
  const night = {timeType: '3', week: '1', beginTime: '22:00', endTime: '06:00'}
  const periodOf = (draft: Draft) => automationBody(draft, {familyId: '1001', zone: ''}).precondition
  const scheduled = after(
    {type: 'changed', fields: {effectiveTime: night}},
    {type: 'answered', list: 'conditionList', item: schedule, isNew: true},
  )
  expect(periodOf(scheduled)).toBe('')
  const unscheduled = draftReducer(scheduled, {type: 'removed', list: 'conditionList', key: 't'})
  expect(periodOf(unscheduled)).toEqual({effectiveTime: night})
})

test('in edit mode chosen rows are deleted, and only keeping it changes the scene', () => {
  const steps: DraftAction[] = [{type: 'rearrange'}, {type: 'choose', key: 'a'}, {type: 'choose', key: 'x'}]
  const deleted = after(...steps, {type: 'deleteChosen'})
  const kept = draftReducer(deleted, {type: 'keep'})
  expect([keys(kept.conditionList), keys(kept.actionList), kept.edited]).toEqual(['b', 'y', true])
  expect(draftReducer(deleted, {type: 'drop'})).toEqual(saved)
  expect(after(...steps, {type: 'lifted', list: 'conditionList'}).rearranged?.chosen).toEqual(['x'])
})

test.each<[string, object, string, string | undefined, object | undefined]>([
  ['one of two settings', {properties: {on: '', dim: 3}}, 'dim', undefined, {properties: {on: ''}}],
  ['the last setting', {properties: {on: ''}}, 'on', undefined, undefined],
  [
    'a recording with its angle',
    {properties: {recordVideo: 'on', viewAngle: '{}'}},
    'recordVideo',
    undefined,
    undefined,
  ],
  ["a panel's text with its command", {properties: {show: 'Clean', command: '{}'}}, 'show', undefined, undefined],
  [
    "a channel's only setting",
    {properties: {on: ''}, channelProperties: [{channelId: 2, properties: {on: ''}}]},
    'on',
    '2',
    {properties: {on: ''}, channelProperties: []},
  ],
  ['of a channel that is not there', {properties: {on: ''}}, 'on', '7', {properties: {on: ''}}],
])('taking away %s', (_name, fields, property, channelId, left) => {
  const draft = {...saved, actionList: [action('x', fields)]}
  const steps: DraftAction[] = [{type: 'rearrange'}, {type: 'removeProperty', key: 'x', property, channelId}]
  expect(steps.reduce(draftReducer, draft).rearranged?.lists.actionList).toEqual(left ? [action('x', left)] : [])
})

const place = (properties: object) => ({conditionList: [{entityType: 'GEOINTO', properties} as ConditionItem]})
test.each<[string, Partial<Draft>, string | undefined]>([
  ['nothing changed', {edited: false}, 'unchanged'],
  ['no condition', {conditionList: []}, 'condition'],
  ['no condition in a manual scene', {conditionList: [], smartType: 'scene'}, undefined],
  ['no action', {actionList: []}, 'action'],
  ['a place without longitude', place({address: 'Home', latitude: 1}), 'place'],
  ['a place on the equator', place({address: 'Home', latitude: 0, longitude: '9'}), undefined],
  ['a saved scene without a name', {name: ''}, 'name'],
  ['a new scene, which gets its name when it is saved', {id: undefined, name: '', picture: ''}, undefined],
])('%s', (_name, fields, block) => {
  expect(whatBlocksSaving({...saved, edited: true, ...fields})).toBe(block)
})

test.each<[string, unknown, boolean]>([
  ['what is not JSON', '{', false],
  ['a new automation that has its condition', {smartType: 'auto', conditionList: [trigger('a')]}, true],
  ['a manual scene that somebody proposes', {actionList: [action('a')]}, false],
  ['a saved automation', {id: 1, smartType: 'auto', conditionList: [trigger('a')]}, false],
  ['a schedule of this time zone', {id: 1, smartType: 'auto', areaName: 'here', conditionList: [schedule]}, false],
  ['a schedule of another time zone', {id: 1, smartType: 'auto', areaName: 'there', conditionList: [schedule]}, true],
])('%s opens with changes: %3$s', (_name, record, edited) => {
  expect(openDraft(record, {isFromAgent: false, zone: 'here'}).edited).toBe(edited)
})
