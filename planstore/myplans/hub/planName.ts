import {t} from '@app/runtime/i18n/t'
import {gradeTitle} from '../../core/grades/gradeTitle'

/** A plan by the service's name and its grade. */
export const planName = (grade: string): string => `${t('vasGoods:qz_protect_headline')} ${gradeTitle(grade)}`.trim()
