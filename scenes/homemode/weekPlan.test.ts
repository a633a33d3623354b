import {describe, expect, test} from 'vitest'
import type {WeekPlan} from '../core/types'
import {
  type ArmMode,
  applyScheduleRange,
  createDefaultPlan,
  decodeArmedSchedule,
  encodeArmedSchedule,
  isWithinSegmentLimit,
  type TimeRange,
} from './weekPlan'

const neverArmed = decodeArmedSchedule('[]', 0)
const workdays = [2, 3, 4, 5, 6]
/** Formats each day's armed time in minutes, like "0-480 1080-1440". Starts on Sunday. */
const armedTime = (plan: WeekPlan) =>
  plan.map(segments =>
    segments
      .filter(({arm}) => arm)
      .map(({beginTime, endTime}) => `${beginTime}-${endTime}`)
      .join(' '),
  )
const encodeToString = (plan: WeekPlan, offset: number) => JSON.stringify(encodeArmedSchedule(plan, offset))
const numbers = (plan: WeekPlan, offset: number) => encodeArmedSchedule(plan, offset).map(pair => pair.map(Number))

const night = '0-480 1080-1440'

test.each<[string, WeekPlan, ArmMode, TimeRange, number[], string[]]>([
  [
    'disarms the working hours on weekdays',
    createDefaultPlan(),
    'disarm',
    [8, 0, 18, 0],
    workdays,
    ['0-1440', night, night, night, night, night, '0-1440'],
  ],
  [
    'continues a range on Saturday night into Sunday',
    neverArmed,
    'arm',
    [22, 0, 6, 0],
    [7],
    ['0-360', '', '', '', '', '', '1320-1440'],
  ],
  [
    'applies a range with equal start and end times for 24 hours',
    neverArmed,
    'arm',
    [9, 0, 9, 0],
    [3],
    ['', '', '540-1440', '0-540', '', '', ''],
  ],
  [
    'applies a range from midnight to midnight to a single day',
    neverArmed,
    'arm',
    [0, 0, 0, 0],
    [4],
    ['', '', '', '0-1440', '', '', ''],
  ],
  [
    'leaves the next day unchanged if a range ends at midnight',
    neverArmed,
    'arm',
    [22, 0, 0, 0],
    [1],
    ['1320-1440', '', '', '', '', '', ''],
  ],
])('%s', (_case, plan, mode, range, days, expected) => {
  expect(armedTime(applyScheduleRange(plan, mode, range, days))).toEqual(expected)
})

describe('the encoded schedule', () => {
  const office = applyScheduleRange(createDefaultPlan(), 'disarm', [8, 0, 18, 0], workdays)
  const saturdayNight = applyScheduleRange(neverArmed, 'arm', [22, 0, 6, 0], [7])

  test('counts seconds from Sunday 00:00 UTC, with negative numbers for earlier times', () => {
    expect(numbers(office, 480)).toEqual([
      [-28800, 86400],
      [122400, 172800],
      [208800, 259200],
      [295200, 345600],
      [381600, 432000],
      [468000, 576000],
    ])
    expect(numbers(saturdayNight, 0)).toEqual([
      [0, 21600],
      [597600, 604800],
    ])
    expect(encodeToString(neverArmed, 60)).toBe('[]')
  })

  test('can be decoded in another time zone', () => {
    expect(armedTime(decodeArmedSchedule(encodeToString(office, 480), -300))).toEqual([
      '0-1140',
      '300-1140',
      '300-1140',
      '300-1140',
      '300-1140',
      '300-1440',
      '0-1440',
    ])
    expect(armedTime(decodeArmedSchedule(encodeToString(saturdayNight, 0), 480))).toEqual([
      '360-840',
      '',
      '',
      '',
      '',
      '',
      '',
    ])
  })

  test('stays the same when decoded and encoded again in any time zone, even at the edges of the week', () => {
    const edges = [
      applyScheduleRange(neverArmed, 'arm', [23, 59, 0, 1], [7]),
      applyScheduleRange(createDefaultPlan(), 'disarm', [23, 45, 0, 15], [7, 3]),
      applyScheduleRange(neverArmed, 'arm', [0, 0, 0, 0], [1, 7]),
    ]
    for (const plan of [createDefaultPlan(), neverArmed, office, saturdayNight, ...edges])
      for (let offset = -12 * 60; offset <= 14 * 60; offset += 15) {
        const text = encodeToString(plan, offset)
        const shown = decodeArmedSchedule(text, offset)
        expect(shown).toEqual(plan)
        expect(encodeToString(shown, offset)).toBe(text)
      }
  })

  test("can be decoded with numbers, incomplete pairs and endless ranges, but not if it isn't a list of times", () => {
    expect(armedTime(decodeArmedSchedule('[[60, 120], ["5"], ["90000", "1e15"]]', 0))[0]).toBe('0-1440')
    expect(armedTime(decodeArmedSchedule('[[60, 120], ["5"]]', 0))).toEqual(['1-2', '', '', '', '', '', ''])
    for (const text of ['', '{}', 'null', '[null]', '["7"]', '[["night", "morning"]]'])
      expect(() => decodeArmedSchedule(text, 0), text).toThrow()
  })
})

test('allows three separate ranges a day, but not four', () => {
  const armedAt = (...hours: number[]) =>
    hours.reduce((plan, hour) => applyScheduleRange(plan, 'arm', [hour, 0, hour + 1, 0], [2]), neverArmed)
  expect(armedAt(1, 3, 5)[1]).toHaveLength(7)
  expect(isWithinSegmentLimit(armedAt(1, 3, 5), neverArmed)).toBe(true)
  expect(isWithinSegmentLimit(armedAt(1, 3, 5, 7), armedAt(1, 3, 5))).toBe(false)
})

test('after a clock change has pushed a day over the limit, allows new ranges only on other days', () => {
  const onSunday = [1, 3, 5].reduce(
    (plan, hour) => applyScheduleRange(plan, 'arm', [hour, 0, hour + 1, 0], [1]),
    applyScheduleRange(neverArmed, 'arm', [23, 30, 0, 0], [7]),
  )
  const inSummer = decodeArmedSchedule(encodeToString(onSunday, 60), 120)
  expect(inSummer[0]).toHaveLength(9)
  expect(isWithinSegmentLimit(applyScheduleRange(inSummer, 'arm', [8, 0, 9, 0], [3]), inSummer)).toBe(true)
  expect(isWithinSegmentLimit(applyScheduleRange(inSummer, 'arm', [8, 0, 9, 0], [1]), inSummer)).toBe(false)
})
