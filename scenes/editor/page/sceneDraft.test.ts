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
const schedule: ConditionItem = {entityType: 'TIMING', properties: {cron: '0 0 8 ? * MON'}, renderKey: 'schedule'}

const openDraft = (record: unknown) => createSceneDraft(record, {isFromAgent: false, zone: 'Europe/Paris'})
const automation: SceneDraft = {
  ...openDraft({id: 11, name: 'Welcome', smartType: 'auto'}),
  conditionList: [door, gate],
  actionList: [lamp, siren],
}

const change = (draft: SceneDraft, ...steps: SceneDraftAction[]) => steps.reduce(sceneDraftReducer, draft)

test('a result from another screen changes only the fields that it contains', () => {
  const delay = {minute: 1, second: 0}
  const lampOff = {...lamp, properties: {off: ''}}
  const {actionList} = change(
    automation,
    {type: 'delayChanged', key: 'lamp', delay},
    {type: 'resultReceived', list: 'actionList', item: lampOff, isNew: false},
  )
  expect(actionList).toEqual([{...lampOff, delay}, siren])
})

test("edit mode removes one setting of an action's channel", () => {
  const recorder = {...createItem('recorder'), channelProperties: [{channelId: '2', properties: {on: '', volume: 3}}]}
  const {actionList} = change(
    {...automation, actionList: [recorder]},
    {type: 'enterEditMode'},
    {type: 'removeProperty', key: 'recorder', property: 'volume', channelId: '2'},
    {type: 'apply'},
  )
  expect(actionList).toEqual([{...recorder, channelProperties: [{channelId: '2', properties: {on: ''}}]}])
})

describe('a save', () => {
  const addFan: SceneDraftAction = {type: 'resultReceived', list: 'actionList', item: createItem('fan'), isNew: true}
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
  // The user has chosen the condition before the editor opened.
  ['a new automation with a condition', {smartType: 'auto', conditionList: [door]}],
  // The server still has the old time zone, so the user can save the new one.
  [
    'a schedule saved in another time zone',
    {id: 1, smartType: 'auto', areaName: 'Asia/Tokyo', conditionList: [schedule]},
  ],
])('%s has unsaved changes when it opens', (_name, record) => {
  expect(openDraft(record).edited).toBe(true)
})

test.each([
  ['invalid JSON', '{'],
  ['a new manual scene with an action', {actionList: [lamp]}],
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

  test("isn't saved while there is a schedule, which already sets the time", () => {
    const scheduled = {...automation, conditionList: [schedule], effectiveTime: fromTenPm}
    expect(getSavedPeriod(scheduled)).toBe('')
  })

  test('is saved again once the schedule has been removed', () => {
    const draft = change(
      {...automation, effectiveTime: fromTenPm},
      {type: 'resultReceived', list: 'conditionList', item: schedule, isNew: true},
      {type: 'removed', list: 'conditionList', key: 'schedule'},
    )
    expect(getSavedPeriod(draft)).toEqual({effectiveTime: fromTenPm})
  })
})
