import {describe, expect, test} from 'vitest'
import type {WeekPlan} from '../core/types'
import {
  applyScheduleRange,
  decodeArmedSchedule,
  defaultPlan,
  encodeArmedSchedule,
  isWithinLimit,
  type Mode,
  type TimeRange,
} from './weekPlan'

const neverArmed = decodeArmedSchedule('[]', 0)
const workdays = [2, 3, 4, 5, 6]
/** Formats the armed time of each day in minutes, Sunday first: "0-480 1080-1440". */
const armedTime = (plan: WeekPlan) =>
  plan.map(segments =>
    segments
      .filter(({arm}) => arm)
      .map(({beginTime, endTime}) => `${beginTime}-${endTime}`)
      .join(' '),
  )
const written = (plan: WeekPlan, offset: number) => JSON.stringify(encodeArmedSchedule(plan, offset))
const numbers = (plan: WeekPlan, offset: number) => encodeArmedSchedule(plan, offset).map(pair => pair.map(Number))

const night = '0-480 1080-1440'

test.each<[string, WeekPlan, Mode, TimeRange, number[], string[]]>([
  [
    'disarmed working hours on weekdays',
    defaultPlan(),
    'disarm',
    [8, 0, 18, 0],
    workdays,
    ['0-1440', night, night, night, night, night, '0-1440'],
  ],
  [
    'a range from Saturday night into Sunday',
    neverArmed,
    'arm',
    [22, 0, 6, 0],
    [7],
    ['0-360', '', '', '', '', '', '1320-1440'],
  ],
  [
    'equal start and end times last 24 hours',
    neverArmed,
    'arm',
    [9, 0, 9, 0],
    [3],
    ['', '', '540-1440', '0-540', '', '', ''],
  ],
  ['midnight to midnight is one day', neverArmed, 'arm', [0, 0, 0, 0], [4], ['', '', '', '0-1440', '', '', '']],
  [
    'a range until midnight leaves the next day unchanged',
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
  const office = applyScheduleRange(defaultPlan(), 'disarm', [8, 0, 18, 0], workdays)
  const saturdayNight = applyScheduleRange(neverArmed, 'arm', [22, 0, 6, 0], [7])

  test("counts seconds from Sunday 00:00 UTC and doesn't wrap around at the end of the week", () => {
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
    expect(written(neverArmed, 60)).toBe('[]')
  })

  test('is decoded to the days of another time zone', () => {
    expect(armedTime(decodeArmedSchedule(written(office, 480), -300))).toEqual([
      '0-1140',
      '300-1140',
      '300-1140',
      '300-1140',
      '300-1140',
      '300-1440',
      '0-1440',
    ])
    expect(armedTime(decodeArmedSchedule(written(saturdayNight, 0), 480))).toEqual(['360-840', '', '', '', '', '', ''])
  })

  test('is the same after decoding in every time zone, even at the edges of the week', () => {
    const edges = [
      applyScheduleRange(neverArmed, 'arm', [23, 59, 0, 1], [7]),
      applyScheduleRange(defaultPlan(), 'disarm', [23, 45, 0, 15], [7, 3]),
      applyScheduleRange(neverArmed, 'arm', [0, 0, 0, 0], [1, 7]),
    ]
    for (const plan of [defaultPlan(), neverArmed, office, saturdayNight, ...edges])
      for (let offset = -12 * 60; offset <= 14 * 60; offset += 15) {
        const text = written(plan, offset)
        const shown = decodeArmedSchedule(text, offset)
        expect(shown).toEqual(plan)
        expect(written(shown, offset)).toBe(text)
      }
  })

  test("may contain numbers, incomplete pairs and endless ranges, but throws if it isn't a list of times", () => {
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
  expect(isWithinLimit(armedAt(1, 3, 5), neverArmed)).toBe(true)
  expect(isWithinLimit(armedAt(1, 3, 5, 7), armedAt(1, 3, 5))).toBe(false)
})

test('when a clock change has pushed a day over the limit, allows only changes that add nothing to that day', () => {
  const onSunday = [1, 3, 5].reduce(
    (plan, hour) => applyScheduleRange(plan, 'arm', [hour, 0, hour + 1, 0], [1]),
    applyScheduleRange(neverArmed, 'arm', [23, 30, 0, 0], [7]),
  )
  const inSummer = decodeArmedSchedule(written(onSunday, 60), 120)
  expect(inSummer[0]).toHaveLength(9)
  expect(isWithinLimit(applyScheduleRange(inSummer, 'arm', [8, 0, 9, 0], [3]), inSummer)).toBe(true)
  expect(isWithinLimit(applyScheduleRange(inSummer, 'arm', [8, 0, 9, 0], [1]), inSummer)).toBe(false)
})
