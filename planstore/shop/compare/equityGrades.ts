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
  /** The grades to show; all of them unless given. A shop that has no offers yet names none, and compares all its plans. */
  tabs?: readonly string[] | undefined
  /** How many cameras an offer must have room for. */
  cameras?: unknown
}

export interface EquityGrade {
  value: string
  label: string
  /** As the server sends them. */
  benefits: GradeRights['attrList']
  offers: CheapGoods[]
}

/** What each grade gives and costs. One of which the server says nothing has its page, too. */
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
