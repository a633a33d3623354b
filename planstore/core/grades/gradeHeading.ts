import {t} from '@app/runtime/i18n/t'
import {isOEM} from '../settings/editionSwitches'
import type {ChargeType} from '../types'
import {gradeLook} from './gradeLook'
import {gradeName} from './gradeName'

/** What the shop calls a grade's plans where they have no tab. */
export const gradeHeading = (chargeType: ChargeType, grade: string): string =>
  isOEM ? gradeName(grade) : t(gradeLook(chargeType, grade).title)
