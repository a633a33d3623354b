import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {getHoursAndMinutesAndSeconds, isToday} from '@app/runtime/utils/dates'
import {parseRecords} from '../../core/records/fields'
import {inspectionResult} from './inspectionResult'

/** An inspection made today. */
export interface InspectionReport {
  /** Time in the format "08:30". */
  time: string
  isNormal: boolean
  /** Result of the inspection. Determines the placeholder if there is no snapshot. */
  result: string
  /** URL of its encrypted snapshot. */
  imgUrl: string
}

export interface InspectionReports {
  list: InspectionReport[]
  /** The camera's secret, which the host needs to look up the key for the snapshots. */
  secret: string
  isFishEye: boolean
}

const FISH_EYE_ABILITY = '807200'
/** Parses a time, which the server sends as a timestamp in milliseconds or as a date string. */
const parseTime = (time: unknown) => (Number(time) > 0 ? Number(time) : parseString(time))

export function parseTodaysInspectionReports(raw: unknown): InspectionReports {
  const {reportList, devicePassword, abilityRefs} = toRecord(raw) ?? {}
  const todaysReports = parseRecords(reportList).filter(({time}) => isToday(parseTime(time)))
  return {
    list: todaysReports.map(report => ({
      time: getHoursAndMinutesAndSeconds(parseTime(report.time)).slice(0, 5),
      isNormal: report.inspectionResult === 'normal',
      result: inspectionResult(report),
      imgUrl: parseString(report.imgUrl),
    })),
    secret: parseString(devicePassword),
    isFishEye: parseString(abilityRefs).split(',').includes(FISH_EYE_ABILITY),
  }
}
