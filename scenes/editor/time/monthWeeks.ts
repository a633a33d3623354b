import dayjs from 'dayjs'

/**
 * Returns the days of a month such as "2026-12", grouped by week and starting on Sunday. Days of adjacent months are 0.
 */
export function monthWeeks(month: string): number[][] {
  const first = dayjs(`${month}-01`)
  const count = first.daysInMonth()
  const before = first.day()
  return Array.from({length: Math.ceil((before + count) / 7)}, (_week, week) =>
    Array.from({length: 7}, (_day, weekday) => {
      const day = week * 7 + weekday - before + 1
      return day > 0 && day <= count ? day : 0
    }),
  )
}

/** Returns the month that is `count` months after the given one. */
export const addMonths = (month: string, count: number): string =>
  dayjs(`${month}-01`).add(count, 'month').format('YYYY-MM')
