import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import dayjs from 'dayjs'
import {beforeAll, expect, test} from 'vitest'
import {formatLastExecution} from './formatLastExecution'
import {toHomeModeCardData} from './homeModeCardData'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

test('returns the modes and the schedule that the home has, if any', () => {
  expect(toHomeModeCardData(undefined)).toMatchObject({sceneEnable: 'disable', planEnable: false, armName: ''})
  expect(toHomeModeCardData({armed: {sceneId: 21, name: 'Guard'}, schedule: {scheduleId: 31}})).toMatchObject({
    sceneEnable: 'enable',
    armSceneId: 21,
    armName: 'Guard',
    planEnable: true,
    planOpen: false,
  })
})

const now = dayjs('2026-03-01T00:10:00')
const at = (time: string) => dayjs(time).valueOf()
const gap = '\u00a0\u00a0'

test.each([
  ['today', {executeTime: at('2026-03-01T00:05:09')}, `Today${gap}00:05:09`],
  ['formats a time in seconds', {executeTime: at('2026-03-01T00:05:09') / 1000}, `Today${gap}00:05:09`],
  ['says "Yesterday" even across months', {executeTime: at('2026-02-28T23:59:00')}, `Yesterday${gap}23:59:00`],
  ['formats the same day last month as a date', {executeTime: at('2026-02-01T07:30:00')}, `2026-02-01${gap}07:30:00`],
  [
    'formats a time and an action',
    {executeTime: String(at('2026-03-01T00:05:09')), triggerType: 'auto', executeStatus: 'disarmed'},
    `Today${gap}00:05:09${gap}${gap}Automatically enabled Disarmed mode`,
  ],
  ['omits an incomplete action', {triggerType: 'manual'}, ''],
  ['omits an invalid time', {executeTime: 'soon'}, ''],
] as const)('%s', (_case, status, text) => {
  expect(formatLastExecution(status as never, now)).toBe(text)
})
