import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {getHoursAndMinutesAndSeconds, isToday} from '@app/runtime/utils/dates'
import {records} from '../../core/records/fields'
import {inspectionResult} from './inspectionResult'

/** One inspection of today. */
export interface InspectionReport {
  /** Hours and minutes. */
  time: string
  isNormal: boolean
  /** Which placeholder stands for it. */
  result: string
  /** The address of its encrypted snapshot. */
  imgUrl: string
}

export interface Reports {
  list: InspectionReport[]
  /** The camera's secret, with which the host finds the key to the snapshots. */
  secret: string
  isFishEye: boolean
}

const FISH_EYE = '807200'
/** Milliseconds, also as a text, or a date. */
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
