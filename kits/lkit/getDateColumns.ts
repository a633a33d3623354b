import {padZero} from './getTimeColumns'

export interface DateLimits {
  minDate: Date
  maxDate: Date
}

const range = (from: number, to: number) => Array.from({length: Math.max(1, to - from + 1)}, (_, index) => from + index)
const clamp = (value: number, values: readonly number[]) =>
  Math.min(Math.max(value, values[0] ?? value), values.at(-1) ?? value)

/**
 * Returns the columns of a date picker: all allowed years, the allowed months of the selected year, and the allowed
 * days of the selected month.
 */
export function getDateColumns(date: Date, {minDate, maxDate}: DateLimits) {
  const years = range(minDate.getFullYear(), maxDate.getFullYear())
  const year = clamp(date.getFullYear(), years)
  const isFirst = year === minDate.getFullYear()
  const isLast = year === maxDate.getFullYear()
  const months = range(isFirst ? minDate.getMonth() + 1 : 1, isLast ? maxDate.getMonth() + 1 : 12)
  const month = clamp(date.getMonth() + 1, months)
  const days = range(
    isFirst && month === minDate.getMonth() + 1 ? minDate.getDate() : 1,
    isLast && month === maxDate.getMonth() + 1 ? maxDate.getDate() : new Date(year, month, 0).getDate(),
  )
  const chosen = [year, month, clamp(date.getDate(), days)]
  const columns = [years, months, days]
  return {
    texts: columns.map(values => values.map(padZero)),
    rows: columns.map((values, index) => values.indexOf(chosen[index] ?? 0)),
    /** Returns the date at the given rows. A day that the month doesn't have becomes the month's last day. */
    dateAt(rows: readonly number[]): Date {
      const [year = 0, month = 1, day = 1] = columns.map((values, index) => values[rows[index] ?? 0])
      return new Date(year, month - 1, Math.min(day, new Date(year, month, 0).getDate()))
    },
  }
}
