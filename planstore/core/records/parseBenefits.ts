import {parseString} from '@app/runtime/parse/fields'
import {isSameGrade} from '../grades/grades'
import {parseRecords} from './fields'
import {RightsKey} from './types'

/** Benefit of a plan, as shown in lists. */
export interface Benefit {
  rightsType: string
  rightsName: string
  /** HTML. */
  descr: string
  imgUrl: string
  /** ID by which the server refers to the benefit in personalized content. */
  rightsInstId?: string
}

/** Benefits that a grade includes. `grade` and `level` are the same, but both are stored on the phone. */
export interface GradeBenefits {
  grade: string
  level: string
  attrList: Benefit[]
}

export const parseBenefits = (raw: unknown): Benefit[] =>
  parseRecords(raw).map(({rightsType, rightsName, descr, imgUrl, rightsInstId}) => ({
    rightsType: parseString(rightsType),
    rightsName: parseString(rightsName),
    descr: parseString(descr),
    imgUrl: parseString(imgUrl),
    rightsInstId: parseString(rightsInstId),
  }))

export const parseGradeBenefits = (raw: unknown): GradeBenefits[] =>
  parseRecords(raw).map(({grade, attrList}) => ({
    grade: parseString(grade),
    level: parseString(grade),
    attrList: parseBenefits(attrList),
  }))

/** Returns the benefits of a grade, whatever the case of its name. Empty for an unknown grade. */
export const findBenefits = (grades: readonly GradeBenefits[], wanted: string): Benefit[] =>
  grades.find(({level}) => isSameGrade(level, wanted))?.attrList ?? []

/** Returns the grades that include descriptive alerts, in lower case. */
export const getGradesWithAlerts = (grades: readonly GradeBenefits[]): string[] =>
  grades
    .filter(({attrList}) => attrList.some(({rightsType}) => rightsType === RightsKey.descriptiveAlert))
    .map(({level}) => level.toLowerCase())
