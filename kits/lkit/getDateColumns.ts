import {padZero} from './getTimeColumns'

export interface DateLimits {
  minDate: Date
  maxDate: Date
}

/** Returns all whole numbers between two limits, or only the first if they are in the wrong order. */
const range = (from: number, to: number) => Array.from({length: Math.max(1, to - from + 1)}, (_, index) => from + index)
const clamp = (value: number, values: readonly number[]) =>
  Math.min(Math.max(value, values[0] ?? value), values.at(-1) ?? value)

const getDaysInMonth = (year: number, month: number) => new Date(year, month, 0).getDate()

/**
 * Returns the columns of a date picker: all allowed years, the allowed months of the selected year, and the allowed
 * days of the selected month.
 */
export function getDateColumns(date: Date, {minDate, maxDate}: DateLimits) {
  const years = range(minDate.getFullYear(), maxDate.getFullYear())
  const year = clamp(date.getFullYear(), years)
  const isFirstYear = year === minDate.getFullYear()
  const isLastYear = year === maxDate.getFullYear()

  const firstMonth = isFirstYear ? minDate.getMonth() + 1 : 1
  const lastMonth = isLastYear ? maxDate.getMonth() + 1 : 12
  const months = range(firstMonth, lastMonth)
  const month = clamp(date.getMonth() + 1, months)

  const firstDay = isFirstYear && month === firstMonth ? minDate.getDate() : 1
  const lastDay = isLastYear && month === lastMonth ? maxDate.getDate() : getDaysInMonth(year, month)
  const days = range(firstDay, lastDay)
  const day = clamp(date.getDate(), days)

  return {
    texts: [years, months, days].map(values => values.map(padZero)),
    rows: [years.indexOf(year), months.indexOf(month), days.indexOf(day)],
    /**
     * Returns the date at the given rows. A day that the month doesn't have becomes the month's last day. A date
     * outside the limits becomes the nearest limit.
     */
    dateAt([yearRow = 0, monthRow = 0, dayRow = 0]: readonly number[]): Date {
      const newYear = years[yearRow] ?? 0
      const newMonth = months[monthRow] ?? 1
      const newDay = days[dayRow] ?? 1
      const newDate = new Date(newYear, newMonth - 1, Math.min(newDay, getDaysInMonth(newYear, newMonth)))
      if (newDate < minDate) return minDate
      return newDate > maxDate ? maxDate : newDate
    },
  }
}
