import {parseNumber} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../../core/records/fields'

/** Number of detections today, by type. */
export interface AlertCounts {
  human: number
  vehicle: number
  pet: number
  parcel: number
}

/** Parses the counts of a camera with descriptive alerts. */
export function parseInsightCounts(raw: unknown): AlertCounts {
  const [today = {}] = parseRecords(toRecord(raw)?.statistics)
  const count = (value: unknown) => parseNumber(value) ?? 0
  return {
    human: count(today.humanAlarm),
    vehicle: count(today.carAlarm),
    pet: count(today.petAlarm),
    parcel: count(today.packageAlarm),
  }
}

const detectionTypesByNumber: Record<string, keyof AlertCounts> = {
  2001: 'human',
  2002: 'pet',
  2003: 'parcel',
  2004: 'vehicle',
}

/** Parses the counts of a camera without descriptive alerts. Ignores detection types that aren't displayed. */
export function parseDayCounts(raw: unknown): AlertCounts {
  const counts: AlertCounts = {human: 0, vehicle: 0, pet: 0, parcel: 0}
  for (const {typeNumber, typeCount} of parseRecords(toRecord(raw)?.daysAICount)) {
    const kind = detectionTypesByNumber[String(typeNumber)]
    if (kind) counts[kind] = parseNumber(typeCount) ?? 0
  }
  return counts
}
