import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {getHoursAndMinutesAndSeconds, isToday} from '@app/runtime/utils/dates'
import {records} from '../../core/records/fields'
import {inspectionResult} from './inspectionResult'

/** An inspection made today. */
export interface InspectionReport {
  /** Time in the format "08:30". */
  time: string
  isNormal: boolean
  /** Result of the inspection, which selects its placeholder. */
  result: string
  /** URL of its encrypted snapshot. */
  imgUrl: string
}

export interface Reports {
  list: InspectionReport[]
  /** The camera's secret, which the host needs to look up the key for the snapshots. */
  secret: string
  isFishEye: boolean
}

const FISH_EYE = '807200'
/** Returns a timestamp in milliseconds, which may also be sent as a string, or else the date string. */
const timeOf = (time: unknown) => (Number(time) > 0 ? Number(time) : text(time))

export function readReports(raw: unknown): Reports {
  const {reportList, devicePassword, abilityRefs} = recordOf(raw) ?? {}
  const ofToday = records(reportList).filter(({time}) => isToday(timeOf(time)))
  return {
    list: ofToday.map(report => ({
      time: getHoursAndMinutesAndSeconds(timeOf(report.time)).slice(0, 5),
      isNormal: report.inspectionResult === 'normal',
      result: inspectionResult(report),
      imgUrl: text(report.imgUrl),
    })),
    secret: text(devicePassword),
    isFishEye: text(abilityRefs).split(',').includes(FISH_EYE),
  }
}
