import {createEndlessColumn} from '@app/ui/wheelRows'

export const padZero = (value: number): string => String(value).padStart(2, '0')

const createColumn = (count: number) => createEndlessColumn(Array.from({length: count}, (_, value) => padZero(value)))

export type TimeColumn = ReturnType<typeof createColumn>

const minutes = createColumn(60)
const seconds = minutes

/**
 * Returns the columns of a time picker: two for "hm", three for "hms", none for any other mode. Hours run from 0 to 23,
 * or to 11 with `use12Hours`.
 */
export function getTimeColumns(timeMode: string, use12Hours: boolean): readonly TimeColumn[] {
  const hours = createColumn(use12Hours ? 12 : 24)
  if (timeMode === 'hm') return [hours, minutes]
  if (timeMode === 'hms') return [hours, minutes, seconds]
  return []
}
