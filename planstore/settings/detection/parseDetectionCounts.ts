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

/** Parses the number of today's recordings of each object. Other record types are ignored. */
export function parseDetectionCounts(response: unknown): Record<DetectableObject, number> {
  const records = parseRecords(toRecord(response)?.daysAICount)
  const countsByType = new Map(
    records.map(({typeNumber, typeCount}) => [parseString(typeNumber), parseNumber(typeCount) ?? 0]),
  )
  const getCount = (name: DetectableObject) => countsByType.get(recordTypes[name]) ?? 0
  return {human: getCount('human'), pet: getCount('pet'), vehicle: getCount('vehicle'), parcel: getCount('parcel')}
}
