import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../../core/records/fields'
import type {DetectableObject} from '../device/parseDeviceSwitches'

/** Server's record type for each object. */
export const recordTypes: Record<DetectableObject, string> = {
  human: '2001',
  pet: '2002',
  parcel: '2003',
  vehicle: '2004',
}

/**
 * Parses a day's record counts and returns a function that looks up an object's count. Other record types are ignored.
 */
export function parseDetectionCounts(answer: unknown): (name: DetectableObject) => number {
  const counts = new Map(
    parseRecords(toRecord(answer)?.daysAICount).map(({typeNumber, typeCount}) => [
      parseString(typeNumber),
      parseNumber(typeCount) ?? 0,
    ]),
  )
  return name => counts.get(recordTypes[name]) ?? 0
}
