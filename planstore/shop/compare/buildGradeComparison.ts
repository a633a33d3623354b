import {parseNumber} from '@app/runtime/parse/fields'
import {getGradeLook, NO_PLAN_TAB} from '../../core/grades/getGradeLook'
import {isSameGrade} from '../../core/grades/grades'
import {type Benefit, findBenefits, type GradeBenefits} from '../../core/records/parseBenefits'
import type {CheapestOffer} from '../../core/services/goods'
import type {ChargeType, Id} from '../../core/types'

const grades = ['Entry', 'Basic', 'Plus', 'Pro', NO_PLAN_TAB.value]
const MAX_OFFERS = 2

interface Catalog {
  rightsList: GradeBenefits[]
  cheapList: CheapestOffer[]
}
interface GradeQuery {
  chargeType: ChargeType
  /** Grades to show, by default all. An empty list (the shop has no offers yet) shows all except "No Plan". */
  tabs?: readonly string[] | undefined
  /** Number of cameras that an offer must cover. A string if a link opened the comparison. */
  cameraCount?: Id | undefined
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
  {chargeType, tabs, cameraCount}: GradeQuery,
): ComparedGrade[] {
  const requiredCameras = Number(cameraCount) || 1
  const offers = cheapList.filter(
    ({allowDeviceNumber, salePrice}) => allowDeviceNumber >= requiredCameras && parseNumber(salePrice) !== undefined,
  )
  return grades
    .filter(grade => isShown(grade, tabs))
    .map(grade => ({
      value: grade,
      label: getGradeLook(chargeType, grade).levelText,
      benefits: findBenefits(rightsList, grade),
      offers: offers.filter(offer => isSameGrade(offer.grade, grade)).slice(0, MAX_OFFERS),
    }))
}

function isShown(grade: string, tabs: GradeQuery['tabs']): boolean {
  if (!tabs) return true
  if (!tabs.length) return grade !== NO_PLAN_TAB.value
  return tabs.includes(grade)
}
