import {createEndlessColumn} from '@app/ui/wheelRows'

export const padZero = (value: number): string => String(value).padStart(2, '0')

const column = (count: number) => createEndlessColumn(Array.from({length: count}, (_, value) => padZero(value)))

export type TimeColumn = ReturnType<typeof column>

const minutes = column(60)

/**
 * Returns the columns of a time picker: two for "hm", three for "hms", none for any other mode. Hours run from 0 to 23,
 * or to 11 with `use12Hours`.
 */
export function getTimeColumns(timeMode: string, use12Hours: boolean): readonly TimeColumn[] {
  const count = {hm: 2, hms: 3}[timeMode] ?? 0
  return [column(use12Hours ? 12 : 24), minutes, minutes].slice(0, count)
}
