import dayjs from 'dayjs'

/** Returns the days of a month such as "2026-12" in weeks that start on Sunday. Days of adjacent months are 0. */
export function getMonthWeeks(month: string): number[][] {
  const firstDay = dayjs(`${month}-01`)
  const leadingZeros = Array.from({length: firstDay.day()}, () => 0)
  const monthDays = Array.from({length: firstDay.daysInMonth()}, (_, index) => index + 1)
  const days = [...leadingZeros, ...monthDays]
  while (days.length % 7 > 0) days.push(0)

  const weeks: number[][] = []
  for (let start = 0; start < days.length; start += 7) weeks.push(days.slice(start, start + 7))
  return weeks
}

/** Returns the month that is `count` months after the given one. */
export const addMonths = (month: string, count: number): string =>
  dayjs(`${month}-01`).add(count, 'month').format('YYYY-MM')
