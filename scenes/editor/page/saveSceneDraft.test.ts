import {initI18n} from '@app/runtime/i18n/initI18n'
import {isSameId} from '@app/runtime/parse/isSameId'
import {sceneTables} from '@app/texts/scenes/tables'
import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, beforeAll, beforeEach, describe, expect, test, vi} from 'vitest'
import {toLocalPeriod, toStoredPeriod} from '../../common/time/effectivePeriod'
import {PeriodType} from '../../common/time/periodType'
import {ScheduleType} from '../../common/time/scheduleType'
import {toStoredCron} from '../../common/time/timingCron'
import {parseFamilyScenes} from '../../core/parseFamilyScenes'
import {getMixtureHomeList} from '../../core/services/sceneServices'
import type {ActionItem, ConditionItem, ExteriorItem, LocalPeriod, Time} from '../../core/types'
import {getConditionSummary} from '../rules/getConditionSummary'
import {createSceneDraft} from './createSceneDraft'
import {saveSceneDraft} from './saveSceneDraft'
import type {SceneDraft} from './sceneDraft'

beforeAll(() => initI18n({tables: sceneTables}))
beforeEach(() => void simulatePhone())
afterEach(() => vi.unstubAllEnvs())

const UPDATE_SCENE = 'iot.smart.UpdateSmartScene'
/** The name of the time zone is only compared with the saved one, so any text will do. */
const context = {familyId: familyIds.mapleStreet, zone: 'here'}
const openDraft = (record: unknown) => createSceneDraft(record, {isFromAgent: false, zone: context.zone})

async function saveAndReopen(draft: SceneDraft): Promise<SceneDraft> {
  const id = await saveSceneDraft(draft, context)
  const response = await getMixtureHomeList({familyId: context.familyId})
  const lists = parseFamilyScenes(context.familyId, response?.sceneList, response?.autoList)
  return openDraft(lists.flat().find(scene => isSameId(scene.id, id)))
}

/** Returns what the user has set up. Leaves out the rows' keys, which are new each time a scene is opened. */
function getContent(draft: SceneDraft) {
  const {name, picture, matchType, statusMatchType, effectiveTime} = draft
  const withoutKeys = (rows: readonly (ConditionItem | ActionItem)[]) => rows.map(({renderKey: _, ...item}) => item)
  return {
    name,
    picture,
    matchType,
    statusMatchType,
    period: toLocalPeriod(effectiveTime),
    conditionList: withoutKeys(draft.conditionList),
    statusConditionList: withoutKeys(draft.statusConditionList),
    actionList: withoutKeys(draft.actionList),
  }
}

/** Creates the display data that is stored with a condition or an action. */
const describeItem = (enumeration: string, title: string): ExteriorItem[] => [{enumeration, title, showType: 0}]

const device = {entityType: 'DEVICE', entityId: 'lamp', entityName: 'Lamp', colorOfBox: 'green'} as const
const motion: ConditionItem = {...device, chnId: null, properties: {videoMotion: ''}, exterior: []}
const blink: ActionItem = {...device, properties: {blink: ''}, exterior: describeItem('blink', 'Blink')}
const automation = {
  name: 'All kinds',
  picture: 'smart_mode_home',
  smartType: 'auto',
  matchType: 'ALL',
  statusMatchType: 'ALL',
  conditionList: [motion],
  statusConditionList: [{...device, properties: {16300: '0'}}],
  actionList: [blink],
}

describe('saving and reopening an automation keeps', () => {
  test.each<[string, ConditionItem]>([
    ['an event', motion],
    [
      'a value of a channel',
      {
        ...device,
        chnId: '10',
        chnName: 'Driveway',
        properties: {zone: 'left'},
        exterior: describeItem('zone', 'Left'),
      },
    ],
    ['a range', {...device, properties: {tempe_current: '{"min":20,"max":28,"rule":"in"}'}}],
    [
      'a limit',
      {
        ...device,
        properties: {brightness: '{"value":500,"rule":">"}'},
        exterior: describeItem('brightness', 'Over 50%'),
      },
    ],
    ['a duration', {...device, properties: {leftOpen: 3725}, exterior: describeItem('leftOpen', '1h2min5s')}],
    ['an event that lasts', {...device, entityType: 'CONTINUOUSEVENT', properties: {human: ''}}],
    [
      'a place',
      {entityType: 'GEOINTO', properties: {address: 'Mapleton', latitude: 0, longitude: '13.4', radius: 200}},
    ],
    [
      'weather',
      {entityType: 'WEATHER', showTitle: 'Wind', showContent: '>3', icon: '', properties: {type: 1, cond: '{}'}},
    ],
  ])('%s as its condition', async (_kind, condition) => {
    const draft = openDraft({...automation, conditionList: [condition]})
    expect(getContent(await saveAndReopen(draft))).toEqual(getContent(draft))
  })

  test.each<[string, ActionItem]>([
    ['a command', blink],
    ['a delay', {...blink, delay: {minute: 1, second: 30}}],
    ['a value', {...device, properties: {brightness: 200}, exterior: describeItem('brightness', '20%')}],
    [
      'a setting of a channel',
      {
        ...device,
        properties: {},
        channelProperties: [{channelId: '10', properties: {motionDetect: 'on'}}],
        channelExterior: [
          {channelId: '10', channelName: 'Driveway', exterior: describeItem('motionDetect', 'Detect motion')},
        ],
      },
    ],
    ["a setting of a device's own plug-in", {...device, properties: {show: 'Clean the hall', command: '{"room":3}'}}],
    ['Do Not Disturb', {entityType: 'USER', entityId: '', properties: {DND: 'on'}}],
    ['a home mode', {entityType: 'USER', entityId: '', properties: {FAMILY_ARM: 'away'}}],
    ['another automation', {entityType: 'AUTO', entityId: 13, entityName: 'Cold', properties: {automationEnable: '0'}}],
    ['a manual scene', {entityType: 'SCENE', entityId: 1, entityName: 'Good night', properties: {}}],
  ])('%s as its action', async (_kind, action) => {
    const draft = openDraft({...automation, actionList: [action]})
    expect(getContent(await saveAndReopen(draft))).toEqual(getContent(draft))
  })
})

test('a schedule has no unsaved changes when it is reopened in the time zone in which it was saved', async () => {
  const schedule = {entityType: 'TIMING', properties: {cron: '0 0 8 ? * MON'}}
  const newAutomation = openDraft({...automation, conditionList: [schedule]})
  // A new automation with a condition counts as edited until it's saved.
  expect(newAutomation.edited).toBe(true)
  const savedAutomation = await saveAndReopen(newAutomation)
  expect(savedAutomation.edited).toBe(false)
})

// The server stores times in UTC, where each of these times is on another day.
describe.each<[string, {time: Time; text: string; days: number[]; dayNames: string[]; daysText: string}]>([
  ['Asia/Kolkata', {time: [0, 15], text: '00:15', days: [0], dayNames: ['SUN'], daysText: 'Sun'}],
  ['Asia/Kathmandu', {time: [5, 44], text: '05:44', days: [0, 3], dayNames: ['SUN', 'WED'], daysText: 'Sun,Wed'}],
  ['America/St_Johns', {time: [23, 45], text: '23:45', days: [6], dayNames: ['SAT'], daysText: 'Sat'}],
  ['Pacific/Chatham', {time: [0, 0], text: '00:00', days: [0, 6], dayNames: ['SAT', 'SUN'], daysText: 'Sat,Sun'}],
  ['Pacific/Marquesas', {time: [23, 59], text: '23:59', days: [5, 6], dayNames: ['FRI', 'SAT'], daysText: 'Fri,Sat'}],
])('in the time zone %s, saving and reopening an automation keeps', (zone, {time, text, days, dayNames, daysText}) => {
  beforeEach(() => void vi.stubEnv('TZ', zone))

  test('the time and days of its schedule', async () => {
    const timeType = ScheduleType.Weekly
    // Weekly schedules don't use `dateList`.
    const cron = toStoredCron({timeType, weekList: dayNames, timeList: time, dateList: [2027, 1, 1]})
    const schedule = {entityType: 'TIMING', properties: {cron}}
    const {conditionList} = await saveAndReopen(openDraft({...automation, conditionList: [schedule]}))
    const summaries = conditionList.map(condition => getConditionSummary(condition, 'trigger'))
    expect(summaries).toMatchObject([{title: expect.stringContaining(` ${text}`), subtitle: daysText}])
  })

  test('its effective period', async () => {
    const period: LocalPeriod = {timeType: PeriodType.Custom, days, begin: time, end: [12, 30]}
    const draft = {...openDraft(automation), effectiveTime: toStoredPeriod(period)}
    const {effectiveTime} = await saveAndReopen(draft)
    expect(toLocalPeriod(effectiveTime)).toEqual(period)
  })
})

describe('a saved scene', () => {
  const savedScene = {id: 1, smartType: 'scene', name: 'Good night', colorOfCard: 'blue'}

  test('is sent back with the fields that only the server knows', async () => {
    const phone = simulatePhone()
    await saveSceneDraft({...openDraft(savedScene), name: 'New name'}, context)
    expect(phone.requests(UPDATE_SCENE)).toMatchObject([{data: {id: 1, name: 'New name', colorOfCard: 'blue'}}])
  })

  test("is sent without the editor's own fields", async () => {
    const phone = simulatePhone()
    await saveSceneDraft(openDraft(savedScene), context)
    const [request] = phone.requests(UPDATE_SCENE)
    expect(request?.data).not.toHaveProperty('edited')
  })

  test("isn't reported as saved if the server rejects it, even with the string 'false'", async () => {
    const phone = simulatePhone()
    await phone.cloud({answers: {[UPDATE_SCENE]: {result: 'false'}}})
    // Only a successful save returns the scene's ID.
    expect(await saveSceneDraft(openDraft(savedScene), context)).toBeUndefined()
  })
})
