import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {records} from '../../core/records/fields'
import type {AiObject} from '../device/readSwitches'

/** Server's record type for each object. */
export const recordTypes: Record<AiObject, string> = {human: '2001', pet: '2002', parcel: '2003', vehicle: '2004'}

/**
 * Parses a day's record counts and returns a function that looks up an object's count. Other record types are ignored.
 */
export function detectionCounts(answer: unknown): (name: AiObject) => number {
  const counts = new Map(
    records(recordOf(answer)?.daysAICount).map(({typeNumber, typeCount}) => [text(typeNumber), number(typeCount) ?? 0]),
  )
  return name => counts.get(recordTypes[name]) ?? 0
}
