import {describe, expect, test} from 'vitest'
import type {ActionItem, ConditionItem} from '../../core/types'
import {createSceneDraft} from './createSceneDraft'
import {getSaveBlocker} from './getSaveBlocker'
import {buildAutomationBody} from './saveBody'
import {type SceneDraft, type SceneDraftAction, sceneDraftReducer} from './sceneDraft'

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

const saved: SceneDraft = {
  ...createSceneDraft({id: 11, name: 'Door', picture: 'p', smartType: 'auto'}, {isFromAgent: false, zone: ''}),
  conditionList: [trigger('a'), trigger('b')],
  actionList: [action('x'), action('y')],
}
const after = (...actions: SceneDraftAction[]) => actions.reduce(sceneDraftReducer, saved)
const keys = (items: readonly {renderKey?: string}[]) => items.map(({renderKey}) => renderKey).join('')

describe('a result from another screen', () => {
  const answer = (item: ActionItem, isNew = false): SceneDraftAction => ({
    type: 'answered',
    list: 'actionList',
    item,
    isNew,
  })

  test('updates its row and keeps fields that it does not contain', () => {
    const delay = {minute: 1, second: 0}
    const {actionList} = after({type: 'delayed', key: 'y', delay}, answer(action('y', {properties: {off: ''}})))
    expect(actionList[1]).toEqual(action('y', {properties: {off: ''}, delay}))
  })

  test("doesn't undo newer changes or restore a deleted row if it arrives late", () => {
    const draft = after({type: 'removed', list: 'actionList', key: 'y'}, answer(action('z'), true), answer(action('y')))
    expect(keys(draft.actionList)).toBe('xz')
  })

  test('is added only once if it arrives twice', () => {
    expect(keys(after(answer(action('z'), true), answer(action('z'), true)).actionList)).toBe('xyz')
  })

  test('stays if it arrives in edit mode, whether the new order is kept or discarded', () => {
    const reorder: SceneDraftAction = {type: 'reorder', list: 'actionList', items: [action('y'), action('x')]}
    const steps: SceneDraftAction[] = [{type: 'rearrange'}, reorder, answer(action('z'), true)]
    expect(keys(after(...steps, {type: 'apply'}).actionList)).toBe('yxz')
    expect(keys(after(...steps, {type: 'discard'}).actionList)).toBe('xyz')
  })

  test('counts as an unsaved change if it arrives during a save', () => {
    const sent = after({type: 'changed', fields: {matchType: 'ALL'}})
    const isSaved: SceneDraftAction = {type: 'saved', id: 11, sent}
    expect(sceneDraftReducer(sent, isSaved).edited).toBe(false)
    expect(sceneDraftReducer(sceneDraftReducer(sent, answer(action('z'), true)), isSaved).edited).toBe(true)
  })
})

test('omits the effective period while an automation has a schedule, but keeps it in the draft', () => {
  const night = {timeType: '3', week: '1', beginTime: '22:00', endTime: '06:00'}
  const periodOf = (draft: SceneDraft) => buildAutomationBody(draft, {familyId: '1001', zone: ''}).precondition
  const scheduled = after(
    {type: 'changed', fields: {effectiveTime: night}},
    {type: 'answered', list: 'conditionList', item: schedule, isNew: true},
  )
  expect(periodOf(scheduled)).toBe('')
  const unscheduled = sceneDraftReducer(scheduled, {type: 'removed', list: 'conditionList', key: 't'})
  expect(periodOf(unscheduled)).toEqual({effectiveTime: night})
})

test('deletes selected rows in edit mode, but changes the scene only if that is confirmed', () => {
  const steps: SceneDraftAction[] = [{type: 'rearrange'}, {type: 'choose', key: 'a'}, {type: 'choose', key: 'x'}]
  const deleted = after(...steps, {type: 'deleteChosen'})
  const kept = sceneDraftReducer(deleted, {type: 'apply'})
  expect([keys(kept.conditionList), keys(kept.actionList), kept.edited]).toEqual(['b', 'y', true])
  expect(sceneDraftReducer(deleted, {type: 'discard'})).toEqual(saved)
  expect(after(...steps, {type: 'dragStarted', list: 'conditionList'}).editModeState?.chosen).toEqual(['x'])
})

test.each<[string, object, string, string | undefined, object | undefined]>([
  ['one of two settings', {properties: {on: '', dim: 3}}, 'dim', undefined, {properties: {on: ''}}],
  ['the action with its last setting', {properties: {on: ''}}, 'on', undefined, undefined],
  [
    'a recording together with its viewing angle',
    {properties: {recordVideo: 'on', viewAngle: '{}'}},
    'recordVideo',
    undefined,
    undefined,
  ],
  [
    "the text of a device's own plug-in together with its command",
    {properties: {show: 'Clean', command: '{}'}},
    'show',
    undefined,
    undefined,
  ],
  [
    'a channel with its only setting',
    {properties: {on: ''}, channelProperties: [{channelId: 2, properties: {on: ''}}]},
    'on',
    '2',
    {properties: {on: ''}, channelProperties: []},
  ],
  ['nothing for an unknown channel', {properties: {on: ''}}, 'on', '7', {properties: {on: ''}}],
])('removes %s', (_name, fields, property, channelId, left) => {
  const draft = {...saved, actionList: [action('x', fields)]}
  const steps: SceneDraftAction[] = [{type: 'rearrange'}, {type: 'removeProperty', key: 'x', property, channelId}]
  expect(steps.reduce(sceneDraftReducer, draft).editModeState?.lists.actionList).toEqual(
    left ? [action('x', left)] : [],
  )
})

const place = (properties: object) => ({conditionList: [{entityType: 'GEOINTO', properties} as ConditionItem]})
test.each<[string, Partial<SceneDraft>, string | undefined]>([
  ['blocks saving an unchanged scene', {edited: false}, 'unchanged'],
  ['blocks saving an automation without conditions', {conditionList: []}, 'condition'],
  ['allows a manual scene without conditions', {conditionList: [], smartType: 'scene'}, undefined],
  ['blocks saving a scene without actions', {actionList: []}, 'action'],
  ['blocks saving a place without a longitude', place({address: 'Home', latitude: 1}), 'place'],
  ['allows a place on the equator', place({address: 'Home', latitude: 0, longitude: '9'}), undefined],
  ['blocks saving an existing scene without a name', {name: ''}, 'name'],
  [
    'allows a new scene without a name, as it gets one when it is saved',
    {id: undefined, name: '', picture: ''},
    undefined,
  ],
])('%s', (_name, fields, block) => {
  expect(getSaveBlocker({...saved, edited: true, ...fields})).toBe(block)
})

test.each<[string, unknown, boolean]>([
  ['invalid JSON', '{', false],
  ['a new automation with a condition', {smartType: 'auto', conditionList: [trigger('a')]}, true],
  ['a proposed manual scene', {actionList: [action('a')]}, false],
  ['a saved automation', {id: 1, smartType: 'auto', conditionList: [trigger('a')]}, false],
  [
    'a schedule saved in this time zone',
    {id: 1, smartType: 'auto', areaName: 'here', conditionList: [schedule]},
    false,
  ],
  [
    'a schedule saved in another time zone',
    {id: 1, smartType: 'auto', areaName: 'there', conditionList: [schedule]},
    true,
  ],
])('%s opens with unsaved changes: $2', (_name, record, edited) => {
  expect(createSceneDraft(record, {isFromAgent: false, zone: 'here'}).edited).toBe(edited)
})
