import {describe, expect, test} from 'vitest'
import {formatClock} from '../common/time/effectivePeriod'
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

const [SUNDAY, MONDAY, TUESDAY, WEDNESDAY, THURSDAY, FRIDAY, SATURDAY] = [1, 2, 3, 4, 5, 6, 7] as const
const dayNames = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat']
const workdays = [MONDAY, TUESDAY, WEDNESDAY, THURSDAY, FRIDAY]

const alwaysArmed = createDefaultPlan()
const neverArmed = decodeArmedSchedule('[]', 0)
const armedOutsideWork = applyScheduleRange(alwaysArmed, 'disarm', [8, 0, 18, 0], workdays)
const armedOnSaturdayNight = applyScheduleRange(neverArmed, 'arm', [22, 0, 6, 0], [SATURDAY])

const formatMinutes = (minutes: number) => formatClock([Math.floor(minutes / 60), minutes % 60])

/** Returns the armed times of each day, such as `{Mon: '00:00-08:00 18:00-24:00'}`, without days that have none. */
function formatArmedTimes(plan: WeekPlan): Record<string, string> {
  const times: Record<string, string> = {}
  for (const {day, arm, beginTime, endTime} of plan.flat()) {
    const name = dayNames[day - 1] ?? ''
    const time = `${formatMinutes(beginTime)}-${formatMinutes(endTime)}`
    if (arm) times[name] = times[name] ? `${times[name]} ${time}` : time
  }
  return times
}

interface RangeCase {
  plan: WeekPlan
  mode: ArmMode
  range: TimeRange
  days: number[]
  expected: Record<string, string>
}

test.each<[string, RangeCase]>([
  [
    'disarms the working hours on weekdays',
    {
      plan: alwaysArmed,
      mode: 'disarm',
      range: [8, 0, 18, 0],
      days: workdays,
      expected: {
        Sun: '00:00-24:00',
        Mon: '00:00-08:00 18:00-24:00',
        Tue: '00:00-08:00 18:00-24:00',
        Wed: '00:00-08:00 18:00-24:00',
        Thu: '00:00-08:00 18:00-24:00',
        Fri: '00:00-08:00 18:00-24:00',
        Sat: '00:00-24:00',
      },
    },
  ],
  [
    'continues a range on Saturday night into Sunday',
    {
      plan: neverArmed,
      mode: 'arm',
      range: [22, 0, 6, 0],
      days: [SATURDAY],
      expected: {Sat: '22:00-24:00', Sun: '00:00-06:00'},
    },
  ],
  [
    'applies a range with equal start and end times for 24 hours',
    {
      plan: neverArmed,
      mode: 'arm',
      range: [9, 0, 9, 0],
      days: [TUESDAY],
      expected: {Tue: '09:00-24:00', Wed: '00:00-09:00'},
    },
  ],
  [
    'applies a range from midnight to midnight to a single day',
    {plan: neverArmed, mode: 'arm', range: [0, 0, 0, 0], days: [WEDNESDAY], expected: {Wed: '00:00-24:00'}},
  ],
  [
    'leaves the next day unchanged if a range ends at midnight',
    {plan: neverArmed, mode: 'arm', range: [22, 0, 0, 0], days: [SUNDAY], expected: {Sun: '22:00-24:00'}},
  ],
])('%s', (_case, {plan, mode, range, days, expected}) => {
  expect(formatArmedTimes(applyScheduleRange(plan, mode, range, days))).toEqual(expected)
})

describe('the encoded schedule', () => {
  const encodeToString = (plan: WeekPlan, offset: number) => JSON.stringify(encodeArmedSchedule(plan, offset))
  /** Returns a time in seconds since Sunday 00:00, as sent to the server. */
  const at = (day: number, hour: number) => String(((day - 1) * 24 + hour) * 3600)

  test('contains the armed times in UTC', () => {
    const offsetInShanghai = 8 * 60
    expect(encodeArmedSchedule(armedOutsideWork, offsetInShanghai)).toEqual([
      // Sunday 00:00 in Shanghai is still Saturday in UTC, so the number is negative.
      [at(SUNDAY, -8), at(MONDAY, 0)],
      [at(MONDAY, 10), at(TUESDAY, 0)],
      [at(TUESDAY, 10), at(WEDNESDAY, 0)],
      [at(WEDNESDAY, 10), at(THURSDAY, 0)],
      [at(THURSDAY, 10), at(FRIDAY, 0)],
      [at(FRIDAY, 10), at(SATURDAY, 16)],
    ])
  })

  test('splits the armed time between Saturday and Sunday', () => {
    expect(encodeArmedSchedule(armedOnSaturdayNight, 0)).toEqual([
      [at(SUNDAY, 0), at(SUNDAY, 6)],
      [at(SATURDAY, 22), at(SATURDAY, 24)],
    ])
  })

  test('is empty if the home is never armed', () => {
    expect(encodeToString(neverArmed, 60)).toBe('[]')
  })

  test('can be decoded in another time zone', () => {
    const [offsetInShanghai, offsetInNewYork] = [8 * 60, -5 * 60]
    const expression = encodeToString(armedOutsideWork, offsetInShanghai)
    // New York is 13 hours behind, so Monday's disarmed time, 08:00-18:00, lasts from Sunday 19:00 to Monday 05:00.
    expect(formatArmedTimes(decodeArmedSchedule(expression, offsetInNewYork))).toEqual({
      Sun: '00:00-19:00',
      Mon: '05:00-19:00',
      Tue: '05:00-19:00',
      Wed: '05:00-19:00',
      Thu: '05:00-19:00',
      Fri: '05:00-24:00',
      Sat: '00:00-24:00',
    })
  })

  test('moves the times of Saturday night to Sunday if it is decoded further east', () => {
    const expression = encodeToString(armedOnSaturdayNight, 0)
    expect(formatArmedTimes(decodeArmedSchedule(expression, 8 * 60))).toEqual({Sun: '06:00-14:00'})
  })

  test.each<[string, WeekPlan]>([
    ['that is always armed', alwaysArmed],
    ['that is never armed', neverArmed],
    ['with times on weekdays', armedOutsideWork],
    ['with a night from Saturday to Sunday', armedOnSaturdayNight],
    ['with two minutes around the end of the week', applyScheduleRange(neverArmed, 'arm', [23, 59, 0, 1], [SATURDAY])],
    [
      'with half an hour around midnight',
      applyScheduleRange(alwaysArmed, 'disarm', [23, 45, 0, 15], [SATURDAY, TUESDAY]),
    ],
    ['with the days at both ends of the week', applyScheduleRange(neverArmed, 'arm', [0, 0, 0, 0], [SUNDAY, SATURDAY])],
  ])('restores a week %s in every time zone', (_case, plan) => {
    for (let offset = -12 * 60; offset <= 14 * 60; offset += 15) {
      const expression = encodeToString(plan, offset)
      expect(decodeArmedSchedule(expression, offset), `offset ${offset}`).toEqual(plan)
    }
  })

  test.each([
    ['numbers instead of strings', '[[60, 120]]', {Sun: '00:01-00:02'}],
    ['a range without an end, which is ignored', '[["60", "120"], ["5"]]', {Sun: '00:01-00:02'}],
  ])('can have %s', (_case, expression, expected) => {
    expect(formatArmedTimes(decodeArmedSchedule(expression, 0))).toEqual(expected)
  })

  test('covers the whole week with a range that never ends', () => {
    const expression = JSON.stringify([[at(MONDAY, 1), '1e15']])
    expect(decodeArmedSchedule(expression, 0)).toEqual(alwaysArmed)
  })

  test.each(['', '{}', 'null', '[null]', '["7"]', '[["night", "morning"]]'])('is rejected if it is %j', expression => {
    expect(() => decodeArmedSchedule(expression, 0)).toThrow()
  })
})

describe('the limit of segments per day', () => {
  /** Arms the home for an hour, starting at each of these hours. */
  function armAt(hours: number[], day: number, plan = neverArmed): WeekPlan {
    return hours.reduce((plan, hour) => applyScheduleRange(plan, 'arm', [hour, 0, hour + 1, 0], [day]), plan)
  }

  test('allows three separate ranges a day, but not four', () => {
    const withThree = armAt([1, 3, 5], MONDAY)
    const withFour = armAt([7], MONDAY, withThree)
    expect(isWithinSegmentLimit({newPlan: withThree, oldPlan: neverArmed})).toBe(true)
    expect(isWithinSegmentLimit({newPlan: withFour, oldPlan: withThree})).toBe(false)
  })

  test('after a clock change has pushed a day over it, allows new ranges only on other days', () => {
    const [winterOffset, summerOffset] = [60, 120]
    const lateOnSaturday = applyScheduleRange(neverArmed, 'arm', [23, 30, 0, 0], [SATURDAY])
    const inWinter = armAt([1, 3, 5], SUNDAY, lateOnSaturday)
    // In summer, all ranges are an hour later, so Saturday's 23:30-24:00 becomes 00:30-01:00, the fourth on Sunday.
    const storedPlan = JSON.stringify(encodeArmedSchedule(inWinter, winterOffset))
    const inSummer = decodeArmedSchedule(storedPlan, summerOffset)
    const withNewTuesday = armAt([8], TUESDAY, inSummer)
    const withNewSunday = armAt([8], SUNDAY, inSummer)
    expect(isWithinSegmentLimit({newPlan: withNewTuesday, oldPlan: inSummer})).toBe(true)
    expect(isWithinSegmentLimit({newPlan: withNewSunday, oldPlan: inSummer})).toBe(false)
  })
})
