import {t} from '@app/runtime/i18n/t'
import {shortGradeName} from '../../core/grades/shortGradeName'

/** A plan by the service's name and its grade. */
export const planName = (grade: string): string =>
  `${t('vasGoods:qz_protect_headline')} ${shortGradeName(grade)}`.trim()
