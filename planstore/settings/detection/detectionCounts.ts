import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {records} from '../../core/records/fields'
import type {AiObject} from '../device/readSwitches'

/** The server's numbers for records of an object. */
export const recordTypes: Record<AiObject, string> = {human: '2001', pet: '2002', parcel: '2003', vehicle: '2004'}

/** How many records of an object a day has. Other types of record don't count. */
export function detectionCounts(answer: unknown): (name: AiObject) => number {
  const counts = new Map(
    records(recordOf(answer)?.daysAICount).map(({typeNumber, typeCount}) => [text(typeNumber), number(typeCount) ?? 0]),
  )
  return name => counts.get(recordTypes[name]) ?? 0
}
