import dayjs from 'dayjs'

/** Returns the days of a month such as "2026-12" in weeks that start on Sunday. Days of adjacent months are 0. */
export function getMonthWeeks(month: string): number[][] {
  const first = dayjs(`${month}-01`)
  const count = first.daysInMonth()
  const leadingDays = first.day()
  return Array.from({length: Math.ceil((leadingDays + count) / 7)}, (_week, week) =>
    Array.from({length: 7}, (_day, weekday) => {
      const day = week * 7 + weekday - leadingDays + 1
      return day > 0 && day <= count ? day : 0
    }),
  )
}

/** Returns the month that is `count` months after the given one. */
export const addMonths = (month: string, count: number): string =>
  dayjs(`${month}-01`).add(count, 'month').format('YYYY-MM')
