import {gradeRank} from '../grades/grades'
import type {ChargeType, Environment} from '../types'

export type SpecName = 'grade' | 'renewFlag' | 'allowDeviceNumber' | 'serviceTime'
export type SpecValue = string | number

/** Option of an offer that the user can select, such as the grade. */
export interface Spec {
  name: SpecName
  /** Sorts the values for display. */
  compare(a: SpecValue, b: SpecValue): number
}

const byNumber = (a: SpecValue, b: SpecValue) => Number(a) - Number(b)
const grade: Spec = {name: 'grade', compare: (a, b) => gradeRank(a) - gradeRank(b)}
const renewFlag: Spec = {
  name: 'renewFlag',
  // Renewing plans come first.
  compare: (a, b) => Number(b === 'renew') - Number(a === 'renew'),
}
const allowDeviceNumber: Spec = {name: 'allowDeviceNumber', compare: byNumber}
const serviceTime: Spec = {name: 'serviceTime', compare: byNumber}

const defaultSpecs = [grade, renewFlag, allowDeviceNumber, serviceTime]
/** Options by shop and plan family. A family that a shop doesn't sell has none. */
const specs: Record<Environment, Partial<Record<ChargeType, Spec[]>>> = {
  oversea: {vipStrategy: defaultSpecs, aiInsightStrategy: defaultSpecs},
  mainland: {},
  kolvetra: {aiInsightStrategy: [grade, serviceTime, allowDeviceNumber]},
}

/** Returns the options of a plan family in the order of selection: each one limits the values of the next. */
export const getSpecs = (chargeType: ChargeType, environment: Environment = 'oversea'): Spec[] =>
  specs[environment][chargeType] ?? []
