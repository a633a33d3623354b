import {marks} from '@app/runtime/i18n/marks'
import {t} from '@app/runtime/i18n/t'
import type {StrategyInfo} from '../../core/records/types'
import {isRenewalMissed} from './isRenewalMissed'

type Term = Pick<StrategyInfo, 'renewFlag' | 'freeFlag' | 'startTime' | 'endTime' | 'strategyStatus' | 'remaindDays'>

/** The line under a plan's name: when it is paid for again, the time that it is free, or the days that are left. */
export function planTerm(plan: Partial<Term>, {freePeriod = true} = {}): string {
  const {renewFlag, freeFlag, startTime, endTime = '', strategyStatus, remaindDays} = plan
  // A plan that waits has no dates yet.
  if (renewFlag && endTime) {
    if (isRenewalMissed(endTime)) return t('payResult.failInfo')
    return t('service.time.renewFee') + marks().colon + endTime
  }
  if (freeFlag && freePeriod) return startTime ? `${startTime} - ${endTime}` : ''
  const days = strategyStatus === 'expired' ? 0 : remaindDays
  return days === undefined ? '' : t('service.canUseTime', {days})
}
