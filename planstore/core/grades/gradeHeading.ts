import {t} from '@app/runtime/i18n/t'
import {isOEM} from '../settings/editionSwitches'
import type {ChargeType} from '../types'
import {fullGradeName} from './fullGradeName'
import {gradeLook} from './gradeLook'

/** What the shop calls a grade's plans where they have no tab. */
export const gradeHeading = (chargeType: ChargeType, grade: string): string =>
  isOEM ? fullGradeName(grade) : t(gradeLook(chargeType, grade).title)
