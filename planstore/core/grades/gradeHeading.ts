import {t} from '@app/runtime/i18n/t'
import {isOEM} from '../settings/editionSwitches'
import type {ChargeType} from '../types'
import {fullGradeName} from './fullGradeName'
import {getGradeLook} from './getGradeLook'

/** Returns the shop's heading for a grade's plans, used where there are no tabs. */
export const gradeHeading = (chargeType: ChargeType, grade: string): string =>
  isOEM ? fullGradeName(grade) : t(getGradeLook(chargeType, grade).title)
