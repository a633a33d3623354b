import {number} from '@app/runtime/read/fields'
import {gradeLook, NO_PLAN_TAB} from '../../core/grades/gradeLook'
import {sameGrade} from '../../core/grades/grades'
import type {GradeRights} from '../../core/models/dataCache'
import type {CheapGoods} from '../../core/services/goods'
import type {ChargeType} from '../../core/types'

const grades = ['Entry', 'Basic', 'Plus', 'Pro', 'free']
const OFFERS_SHOWN = 2

interface Catalogue {
  rightsList: GradeRights[]
  cheapList: CheapGoods[]
}
interface Asked {
  chargeType: ChargeType
  /** Grades to show, by default all. An empty list, from a shop without offers yet, shows all grades with plans. */
  tabs?: readonly string[] | undefined
  /** Number of cameras that an offer must cover. */
  cameras?: unknown
}

export interface EquityGrade {
  value: string
  label: string
  /** Benefits as sent by the server. */
  benefits: GradeRights['attrList']
  offers: CheapGoods[]
}

/** Returns the benefits and the cheapest offers of each grade, including grades that are missing from the response. */
export function equityGrades({rightsList, cheapList}: Catalogue, {chargeType, tabs, cameras}: Asked): EquityGrade[] {
  const needed = Number(cameras) || 1
  return grades
    .filter(value => !tabs || (tabs.length ? tabs.includes(value) : value !== NO_PLAN_TAB.value))
    .map(value => ({
      value,
      label: gradeLook(chargeType, value).levelText,
      benefits: rightsList.find(({grade}) => sameGrade(grade, value))?.attrList,
      offers: cheapList
        .filter(
          ({grade, allowDeviceNumber, salePrice}) =>
            sameGrade(grade, value) && allowDeviceNumber >= needed && number(salePrice) !== undefined,
        )
        .slice(0, OFFERS_SHOWN),
    }))
}
