import {t} from '@app/runtime/i18n/t'
import {gradeTitle} from '../../common/plans/gradeTitle'

/** A plan by the service's name and its grade. */
export const planName = (grade: string): string => `${t('vasGoods:qz_protect_headline')} ${gradeTitle(grade)}`.trim()
