import {parseNumber} from '@app/runtime/parse/fields'
import {getGradeLook, NO_PLAN_TAB} from '../../core/grades/getGradeLook'
import {isSameGrade} from '../../core/grades/grades'
import {type Benefit, findBenefits, type GradeBenefits} from '../../core/records/parseBenefits'
import type {CheapestOffer} from '../../core/services/goods'
import type {ChargeType} from '../../core/types'

const grades = ['Entry', 'Basic', 'Plus', 'Pro', 'free']
const MAX_OFFERS = 2

interface Catalog {
  rightsList: GradeBenefits[]
  cheapList: CheapestOffer[]
}
interface GradeQuery {
  chargeType: ChargeType
  /** Grades to show, by default all. An empty list (the shop has no offers yet) shows all except "No Plan". */
  tabs?: readonly string[] | undefined
  /** Number of cameras that an offer must cover. */
  cameras?: unknown
}

export interface ComparedGrade {
  value: string
  label: string
  benefits: Benefit[]
  offers: CheapestOffer[]
}

/** Returns the benefits and the cheapest offers of each grade, including grades that are missing from the response. */
export function buildGradeComparison(
  {rightsList, cheapList}: Catalog,
  {chargeType, tabs, cameras}: GradeQuery,
): ComparedGrade[] {
  const needed = Number(cameras) || 1
  return grades
    .filter(value => !tabs || (tabs.length ? tabs.includes(value) : value !== NO_PLAN_TAB.value))
    .map(value => ({
      value,
      label: getGradeLook(chargeType, value).levelText,
      benefits: findBenefits(rightsList, value),
      offers: cheapList
        .filter(
          ({grade, allowDeviceNumber, salePrice}) =>
            isSameGrade(grade, value) && allowDeviceNumber >= needed && parseNumber(salePrice) !== undefined,
        )
        .slice(0, MAX_OFFERS),
    }))
}
