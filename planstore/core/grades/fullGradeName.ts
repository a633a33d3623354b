import {edition} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {isOEM} from '../settings/editionSwitches'
import {getServiceTitle} from '../texts/getServiceTitle'
import {getGradeNames} from './getGradeNames'

/** Returns the full name of a grade's plans. In other brands' editions it starts with the name of their service. */
export function fullGradeName(grade = ''): string {
  const names = getGradeNames(grade)
  if (!isOEM) return t(names?.title ?? 'vasGoods:qz_protect_headline')
  if (!names) return `${edition.config.brandName} ${grade}`
  return `${getServiceTitle()} ${names.levelText}`
}
