import dayjs from 'dayjs'

/** The days of a month, "2026-12", by weeks that begin on Sunday; 0 where a neighbouring month has its days. */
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

/** The month so many months later. */
export const addMonths = (month: string, count: number): string =>
  dayjs(`${month}-01`).add(count, 'month').format('YYYY-MM')
