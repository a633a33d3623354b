import {number} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {records} from '../../core/records/fields'

/** Number of today's detections by a camera, by type. */
export interface AlertCounts {
  human: number
  vehicle: number
  pet: number
  parcel: number
}

/** Parses the counts of a camera with descriptive alerts. */
export function readInsightCounts(raw: unknown): AlertCounts {
  const [today = {}] = records(recordOf(raw)?.statistics)
  const count = (value: unknown) => number(value) ?? 0
  return {
    human: count(today.humanAlarm),
    vehicle: count(today.carAlarm),
    pet: count(today.petAlarm),
    parcel: count(today.packageAlarm),
  }
}

const detections: Record<string, keyof AlertCounts> = {2001: 'human', 2002: 'pet', 2003: 'parcel', 2004: 'vehicle'}

/**
 * Parses the counts of any other camera. They are listed by type of detection; types that aren't displayed are dropped.
 */
export function readDayCounts(raw: unknown): AlertCounts {
  const counts: AlertCounts = {human: 0, vehicle: 0, pet: 0, parcel: 0}
  for (const {typeNumber, typeCount} of records(recordOf(raw)?.daysAICount)) {
    const kind = detections[String(typeNumber)]
    if (kind) counts[kind] = number(typeCount) ?? 0
  }
  return counts
}
