import {t} from '@app/runtime/i18n/t'
import {shortGradeName} from '../../core/grades/shortGradeName'

/** Formats a plan's name: the service followed by the grade. */
export const formatPlanName = (grade: string): string =>
  `${t('vasGoods:qz_protect_headline')} ${shortGradeName(grade)}`.trim()
