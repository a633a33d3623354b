import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {getHoursAndMinutesAndSeconds, isToday} from '@app/runtime/utils/dates'
import {parseRecords} from '../../core/records/fields'
import {getInspectionResult} from './getInspectionResult'

/** An inspection made today. */
export interface InspectionReport {
  /** Time in the format "08:30". */
  time: string
  /** Problem that prevented a snapshot, such as "offline". Without one, the server's verdict, such as "normal". */
  result: string
  /** Whether the server's verdict is "normal", which is possible even if `result` is a problem. */
  isNormal: boolean
  /** URL of the encrypted snapshot. Empty if there is none. */
  imgUrl: string
}

export interface InspectionReports {
  list: InspectionReport[]
  /** The camera's secret, which the host needs to look up the key for the snapshots. */
  secret: string
  isFishEye: boolean
}

const FISH_EYE_ABILITY = '807200'

/** Parses the server's response with the inspections of a camera, and keeps only today's. */
export function parseTodaysInspectionReports(raw: unknown): InspectionReports {
  const {reportList, devicePassword, abilityRefs} = toRecord(raw) ?? {}
  const todaysReports = parseRecords(reportList).filter(report => isToday(parseTime(report.time)))
  return {
    list: todaysReports.map(parseReport),
    secret: parseString(devicePassword),
    isFishEye: parseString(abilityRefs).split(',').includes(FISH_EYE_ABILITY),
  }
}

function parseReport(report: Record<string, unknown>): InspectionReport {
  const timeWithSeconds = getHoursAndMinutesAndSeconds(parseTime(report.time))
  return {
    time: timeWithSeconds.slice(0, 5),
    isNormal: report.inspectionResult === 'normal',
    result: getInspectionResult(report),
    imgUrl: parseString(report.imgUrl),
  }
}

/** Parses a time, which the server sends as a timestamp in milliseconds or as a date string. */
function parseTime(time: unknown): number | string {
  const text = parseString(time)
  // A date without separators, such as "20260610083000", consists only of digits, too.
  const isTimestamp = /^\d{13}$/.test(text)
  return isTimestamp ? Number(text) : text
}
