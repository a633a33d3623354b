import {describe, expect, test} from 'vitest'
import {wholeWeek} from '../../common/time/effectivePeriod'
import type {ConditionItem} from '../../core/types'
import {createSceneDraft} from './createSceneDraft'
import {buildAutomationBody} from './saveBody'
import {type SceneDraft, type SceneDraftAction, sceneDraftReducer} from './sceneDraft'

/** Creates a condition or an action of a device. */
const createItem = (device: string) => ({
  entityType: 'DEVICE' as const,
  entityId: device,
  entityName: device,
  properties: {on: ''},
  renderKey: device,
})
const door = createItem('door')
const gate = createItem('gate')
const lamp = createItem('lamp')
const siren = createItem('siren')
const fan = createItem('fan')
const schedule: ConditionItem = {entityType: 'TIMING', properties: {cron: '0 0 8 ? * MON'}, renderKey: 'schedule'}

const openDraft = (record: unknown) => createSceneDraft(record, {isFromAgent: false, zone: 'Europe/Paris'})
const automation: SceneDraft = {
  ...openDraft({id: 11, name: 'Welcome', smartType: 'auto'}),
  conditionList: [door, gate],
  actionList: [lamp, siren],
}

const change = (draft: SceneDraft, ...steps: SceneDraftAction[]) => steps.reduce(sceneDraftReducer, draft)
const enterEditMode: SceneDraftAction = {type: 'rearrange'}
const addFan: SceneDraftAction = {type: 'answered', list: 'actionList', item: fan, isNew: true}

describe('a result from another screen', () => {
  test('changes only the fields that it contains', () => {
    const delay = {minute: 1, second: 0}
    const lampOff = {...lamp, properties: {off: ''}}
    const {actionList} = change(
      automation,
      {type: 'delayed', key: 'lamp', delay},
      {type: 'answered', list: 'actionList', item: lampOff, isNew: false},
    )
    expect(actionList).toEqual([{...lampOff, delay}, siren])
  })

  test('changes nothing if its row has been deleted', () => {
    const withoutLamp = change(automation, {type: 'removed', list: 'actionList', key: 'lamp'})
    const draft = change(withoutLamp, {type: 'answered', list: 'actionList', item: lamp, isNew: false})
    expect(draft).toEqual(withoutLamp)
  })

  test('is added only once if it arrives twice', () => {
    expect(change(automation, addFan, addFan).actionList).toEqual([lamp, siren, fan])
  })

  test.each([
    ['the new order if the user confirms it', {type: 'apply', actionList: [siren, lamp, fan]}],
    ['the old order if the user discards the new one', {type: 'discard', actionList: [lamp, siren, fan]}],
  ] as const)('that arrives in edit mode is added to %s', (_name, {type, actionList}) => {
    const reorder: SceneDraftAction = {type: 'reorder', list: 'actionList', items: [siren, lamp]}
    expect(change(automation, enterEditMode, reorder, addFan, {type}).actionList).toEqual(actionList)
  })
})

describe('edit mode', () => {
  const selectDoorAndLamp: SceneDraftAction[] = [
    {type: 'choose', key: 'door'},
    {type: 'choose', key: 'lamp'},
  ]

  test('deletes the selected rows once the user confirms', () => {
    const draft = change(automation, enterEditMode, ...selectDoorAndLamp, {type: 'deleteChosen'}, {type: 'apply'})
    expect(draft).toMatchObject({conditionList: [gate], actionList: [siren], edited: true})
  })

  test('restores the deleted rows if the user discards the changes', () => {
    const draft = change(automation, enterEditMode, ...selectDoorAndLamp, {type: 'deleteChosen'}, {type: 'discard'})
    expect(draft).toEqual(automation)
  })

  test('deselects the rows of a list when the user drags one of them', () => {
    const dragCondition: SceneDraftAction = {type: 'dragStarted', list: 'conditionList'}
    const draft = change(automation, enterEditMode, ...selectDoorAndLamp, dragCondition)
    expect(draft.editModeState?.chosen).toEqual(['lamp'])
  })

  test("removes one setting of an action's channel", () => {
    const recorder = {...createItem('recorder'), channelProperties: [{channelId: '2', properties: {on: '', volume: 3}}]}
    const {actionList} = change(
      {...automation, actionList: [recorder]},
      enterEditMode,
      {type: 'removeProperty', key: 'recorder', property: 'volume', channelId: '2'},
      {type: 'apply'},
    )
    expect(actionList).toEqual([{...recorder, channelProperties: [{channelId: '2', properties: {on: ''}}]}])
  })
})

describe('a save', () => {
  const sent: SceneDraft = {...automation, matchType: 'ALL', edited: true}
  const saved: SceneDraftAction = {type: 'saved', id: 11, sent}

  test('leaves no unsaved changes', () => {
    expect(change(sent, saved).edited).toBe(false)
  })

  test('leaves unsaved changes if a result from another screen arrived in the meantime', () => {
    expect(change(sent, addFan, saved).edited).toBe(true)
  })
})

test.each([
  ['a new automation with a condition', {smartType: 'auto', conditionList: [door]}],
  [
    'a schedule saved in another time zone',
    {id: 1, smartType: 'auto', areaName: 'Asia/Tokyo', conditionList: [schedule]},
  ],
])('%s has unsaved changes when it opens', (_name, record) => {
  expect(openDraft(record).edited).toBe(true)
})

test.each([
  ['invalid JSON', '{'],
  ['a proposed manual scene', {actionList: [lamp]}],
  ['a saved automation', {id: 1, smartType: 'auto', conditionList: [door]}],
  [
    'a schedule saved in this time zone',
    {id: 1, smartType: 'auto', areaName: 'Europe/Paris', conditionList: [schedule]},
  ],
])('%s has no unsaved changes when it opens', (_name, record) => {
  expect(openDraft(record).edited).toBe(false)
})

describe("an automation's effective period", () => {
  const fromTenPm = {...wholeWeek, beginTime: '22:00'}
  const getSavedPeriod = (draft: SceneDraft) => buildAutomationBody(draft, {familyId: '1001', zone: ''}).precondition

  test("isn't saved while there is a schedule", () => {
    const scheduled = {...automation, conditionList: [schedule], effectiveTime: fromTenPm}
    expect(getSavedPeriod(scheduled)).toBe('')
  })

  test('is saved again once the schedule has been removed', () => {
    const draft = change(
      {...automation, effectiveTime: fromTenPm},
      {type: 'answered', list: 'conditionList', item: schedule, isNew: true},
      {type: 'removed', list: 'conditionList', key: 'schedule'},
    )
    expect(getSavedPeriod(draft)).toEqual({effectiveTime: fromTenPm})
  })
})
