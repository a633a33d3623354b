import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {setEdition} from '@app/workbench/test/setEdition'
import {setTimeZone} from '@app/workbench/test/setTimeZone'
import {beforeAll, expect, test} from 'vitest'
import type {EffectivePeriod, LocalPeriod, Time} from '../../core/types'
import {endsNextDay, formatTimeRange, toLocalPeriod, toStoredPeriod, wholeWeek} from './effectivePeriod'
import {PeriodType} from './periodType'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

const [SUN, MON, TUE, SAT] = [0, 1, 2, 6]

const mondayMorning: LocalPeriod = {timeType: PeriodType.Custom, days: [MON], begin: [7, 0], end: [9, 0]}
const weekend: LocalPeriod = {timeType: PeriodType.WholeDay, days: [SUN, SAT], begin: [0, 0], end: [23, 59]}

test.each<[string, {zone: string; local: LocalPeriod; stored: EffectivePeriod}]>([
  [
    'in UTC, which can be the day before',
    {
      zone: 'Asia/Shanghai',
      local: mondayMorning,
      stored: {timeType: PeriodType.Custom, week: '0', beginTime: '23:00', endTime: '01:00'},
    },
  ],
  [
    'in UTC from a zone with half an hour',
    {
      zone: 'Asia/Kolkata',
      local: mondayMorning,
      stored: {timeType: PeriodType.Custom, week: '1', beginTime: '01:30', endTime: '03:30'},
    },
  ],
  [
    'in local time if it lasts all day',
    {
      zone: 'America/New_York',
      local: weekend,
      stored: {timeType: PeriodType.WholeDay, week: '0,6', beginTime: '00:00', endTime: '23:59'},
    },
  ],
])('stores a period %s, and restores it', (_case, {zone, local, stored}) => {
  setTimeZone(zone)
  expect(toStoredPeriod(local)).toEqual(stored)
  expect(toLocalPeriod(stored)).toEqual(local)
})

test('the mainland edition stores a period in local time, with the days in the order in which they were tapped', () => {
  setTimeZone('Asia/Shanghai')
  setEdition({region: 'mainland'})
  const stored = {timeType: PeriodType.Custom, week: '1,2,0', beginTime: '07:00', endTime: '09:00'}
  expect(toStoredPeriod({...mondayMorning, days: [MON, TUE, SUN]})).toEqual(stored)
  expect(toLocalPeriod(stored)).toEqual({...mondayMorning, days: [SUN, MON, TUE]})
})

test('the unchanged default is in local time, even if it is stored as a custom period', () => {
  setTimeZone('America/New_York')
  // `wholeWeek` contains `type: 'add'`, which marks the unchanged default.
  const storedDefault = {...wholeWeek, timeType: PeriodType.Custom}
  expect(toLocalPeriod(storedDefault)).toMatchObject({days: [0, 1, 2, 3, 4, 5, 6], begin: [0, 0], end: [23, 59]})
})

test.each<[string, {begin: Time; end: Time; expected: string}]>([
  ['ends the next day if the end is earlier', {begin: [8, 30], end: [8, 15], expected: '08:30-08:15(+1 day)'}],
  ['ends the same day if the end is later', {begin: [8, 0], end: [18, 0], expected: '08:00-18:00'}],
  ['ends the same day if both times are equal', {begin: [8, 0], end: [8, 0], expected: '08:00-08:00'}],
])('a period %s', (_case, {begin, end, expected}) => {
  expect(formatTimeRange(begin, end)).toBe(expected)
  expect(endsNextDay(begin, end)).toBe(expected.endsWith('(+1 day)'))
})

test('a period starts on the right in Hebrew', async () => {
  await initI18n({tables: sceneTables}, 'he')
  const rightToLeftMark = '\u200f'
  expect(formatTimeRange([22, 0], [6, 0])).toContain(`22:00${rightToLeftMark}-${rightToLeftMark}06:00(`)
})
