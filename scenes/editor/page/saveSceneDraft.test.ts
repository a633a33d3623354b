import {initI18n} from '@app/runtime/i18n/initI18n'
import {isSameId} from '@app/runtime/parse/isSameId'
import {sceneTables} from '@app/texts/scenes/tables'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {afterEach, beforeAll, beforeEach, expect, test, vi} from 'vitest'
import {formatPeriod, toStoredPeriod} from '../../common/time/effectivePeriod'
import {formatSchedule, toStoredCron} from '../../common/time/timingCron'
import {getMixtureHomeList} from '../../core/services/sceneServices'
import type {ActionItem, ConditionItem, SceneInfo, Time} from '../../core/types'
import {formatActionSettings} from '../rules/formatActionSettings'
import {getActionSummary} from '../rules/getActionSummary'
import {getConditionSummary} from '../rules/getConditionSummary'
import {createSceneDraft} from './createSceneDraft'
import {saveSceneDraft} from './saveSceneDraft'
import {type SceneDraft, sceneDraftReducer} from './sceneDraft'

beforeAll(() => initI18n({tables: sceneTables}))
beforeEach(() => void simulatePhone())
afterEach(() => vi.unstubAllEnvs())

const familyId = '1001'
const open = (record: unknown) => createSceneDraft(record, {isFromAgent: false, zone: 'here'})

async function saveAndReopen(draft: SceneDraft): Promise<SceneDraft> {
  const id = await saveSceneDraft(draft, {familyId, zone: 'here'})
  const {sceneList = [], autoList = []} = (await getMixtureHomeList({familyId})) ?? {}
  return open([...sceneList, ...autoList].find(scene => isSameId((scene as SceneInfo).id, id)))
}

/** Returns everything that the editor shows of an automation. */
const shown = ({
  name,
  picture,
  conditionList,
  statusConditionList,
  actionList,
  effectiveTime,
  ...draft
}: SceneDraft) => ({
  name,
  picture,
  match: [draft.matchType, draft.statusMatchType],
  triggers: conditionList.map(item => getConditionSummary(item, 'trigger')),
  states: statusConditionList.map(item => getConditionSummary(item, 'status')),
  actions: actionList.map(item => [
    item.delay,
    item.entityType === 'DEVICE' ? formatActionSettings(item) : getActionSummary(item, 'My home'),
  ]),
  period: formatPeriod(effectiveTime),
})

const withoutKeys = (items: readonly {renderKey?: string}[]) => items.map(({renderKey: _, ...item}) => item)

const lamp = {entityType: 'DEVICE', entityId: 'd5', entityName: 'Lamp', deviceId: 'd5', colorOfBox: 'green'} as const
const createExteriorItem = (enumeration: string, title: string, more = {}) => ({
  enumeration,
  title,
  showType: 0,
  ...more,
})
const action = (item: object) => ({delay: {minute: 1, second: 30}, ...item}) as ActionItem

const conditions: [string, ConditionItem][] = [
  ['an event', {...lamp, chnId: null, properties: {videoMotion: ''}, exterior: []}],
  [
    "a value of a channel's",
    {
      ...lamp,
      chnId: '10',
      chnName: 'Driveway',
      properties: {zone: 'left'},
      exterior: [createExteriorItem('zone', 'Left')],
    },
  ],
  ['a range', {...lamp, properties: {tempe_current: '{"min":20,"max":28,"rule":"in"}'}}],
  [
    'a threshold',
    {
      ...lamp,
      properties: {brightness: '{"value":500,"rule":">"}'},
      exterior: [createExteriorItem('brightness', 'Over 50%')],
    },
  ],
  [
    'a duration',
    {...lamp, showType: 2, properties: {leftOpen: 3725}, exterior: [createExteriorItem('leftOpen', '1h2min5s')]},
  ],
  ['an event that lasts', {...lamp, entityType: 'CONTINUOUSEVENT', properties: {human: ''}}],
  ['a place', {entityType: 'GEOINTO', properties: {address: 'Mapleton', latitude: 0, longitude: '13.4', radius: 200}}],
  [
    'weather',
    {entityType: 'WEATHER', showTitle: 'Wind', showContent: '>3', icon: '', properties: {type: 1, cond: '{}'}},
  ],
]

const actions: [string, ActionItem][] = [
  ['a command', action({...lamp, properties: {blink: ''}, exterior: [createExteriorItem('blink', 'Blink')]})],
  ['a value', action({...lamp, properties: {brightness: 200}, exterior: [createExteriorItem('brightness', '20%')]})],
  [
    "settings of a channel's",
    action({
      ...lamp,
      properties: {},
      exterior: [],
      channelProperties: [{channelId: '10', properties: {motionDetect: 'on'}}],
      channelExterior: [
        {channelId: '10', channelName: 'Driveway', exterior: [createExteriorItem('motionDetect', 'Detect motion')]},
      ],
    }),
  ],
  ["a device's own setting", action({...lamp, properties: {show: 'Clean the hall', command: '{"room":3}'}})],
  ['do not disturb', action({entityType: 'USER', entityId: '', properties: {DND: 'on'}})],
  ['a home mode', action({entityType: 'USER', entityId: '', properties: {FAMILY_ARM: 'away'}})],
  [
    'an automation',
    action({entityType: 'AUTO', entityId: 13, entityName: 'Cold', properties: {automationEnable: '0'}}),
  ],
  ['a manual scene', action({entityType: 'SCENE', entityId: 1, entityName: 'Good night', properties: {}})],
]

test.each([
  ...conditions.map(([name, item]) => [name, [item], [actions[0]?.[1]]] as const),
  ...actions.map(([name, item]) => [name, [conditions[0]?.[1]], [item]] as const),
])('keeps %s unchanged when saving and reopening', async (_name, conditionList, actionList) => {
  const statusConditionList = [{...lamp, properties: {16300: '0'}}]
  const draft = open({
    name: 'All kinds',
    picture: 'smart_mode_home',
    smartType: 'auto',
    matchType: 'ALL',
    conditionList,
    statusConditionList,
    actionList,
  })
  const again = await saveAndReopen(draft)
  expect(shown(again)).toEqual(shown(draft))
  for (const list of ['conditionList', 'statusConditionList', 'actionList'] as const)
    expect(withoutKeys(again[list])).toEqual(withoutKeys(draft[list]))
  expect(again.edited).toBe(false)
})

test.each<[zone: string, days: string[], time: Time, text: string, daysText: string]>([
  ['Asia/Kolkata', ['SUN'], [0, 15], '00:15', 'Sun'],
  ['Asia/Kathmandu', ['SUN', 'WED'], [5, 44], '05:44', 'Sun,Wed'],
  ['America/St_Johns', ['SAT'], [23, 45], '23:45', 'Sat'],
  ['Pacific/Chatham', ['SAT', 'SUN'], [0, 0], '00:00', 'Sat,Sun'],
  ['Pacific/Marquesas', ['FRI', 'SAT'], [23, 59], '23:59', 'Fri,Sat'],
])('keeps the time and days of a schedule and a period in %s', async (zone, weekList, timeList, text, daysText) => {
  vi.stubEnv('TZ', zone)
  const cron = toStoredCron({timeType: 1, weekList, timeList, dateList: [2027, 1, 1]})
  const base = {name: 'n', picture: 'p', smartType: 'auto', actionList: [actions[0]?.[1]]}

  const scheduled = await saveAndReopen(open({...base, conditionList: [{entityType: 'TIMING', properties: {cron}}]}))
  const [timing] = scheduled.conditionList
  expect(timing?.entityType === 'TIMING' && formatSchedule(timing.properties.cron)).toEqual({
    title: expect.stringMatching(` ${text}$`),
    subtitle: daysText,
  })

  const days = weekList.map(day => ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'].indexOf(day))
  const effectiveTime = toStoredPeriod({timeType: '3', days, begin: timeList, end: [12, 30]})
  const draft = sceneDraftReducer(open({...base, conditionList: [conditions[0]?.[1]]}), {
    type: 'changed',
    fields: {effectiveTime},
  })
  const {time, days: shownDays} = formatPeriod((await saveAndReopen(draft)).effectiveTime)
  expect([time.slice(0, 11), shownDays.split(',').sort()]).toEqual([`${text}-12:30`, daysText.split(',').sort()])
})

test('sends unknown fields of a saved scene back unchanged', async () => {
  const phone = simulatePhone()
  const {sceneList = []} = (await getMixtureHomeList({familyId})) ?? {}
  const record = {...(sceneList[0] as SceneInfo), colorOfCard: 'blue', precondition: {season: 'winter'}}
  await saveSceneDraft({...open(record), name: 'New name'}, {familyId, zone: 'here'})
  const [sent] = phone.entries('request').slice(-1)
  expect(sent?.data).toMatchObject({id: record.id, name: 'New name', colorOfCard: 'blue'})
  expect(Object.keys(sent?.data ?? {})).not.toEqual(expect.arrayContaining(['edited']))
})

test("returns undefined if the server rejects a scene, even with the string 'false'", async () => {
  const phone = simulatePhone()
  const {sceneList = []} = (await getMixtureHomeList({familyId})) ?? {}
  await phone.cloud({answers: {'iot.smart.UpdateSmartScene': {result: 'false'}}})
  expect(await saveSceneDraft(open(sceneList[0] as SceneInfo), {familyId, zone: 'here'})).toBeUndefined()
})
