import {marks} from '@app/runtime/i18n/marks'
import {t} from '@app/runtime/i18n/t'
import type {StrategyInfo} from '../../core/records/types'
import {isRenewalMissed} from './isRenewalMissed'

type Term = Pick<
  StrategyInfo,
  'renewFlag' | 'freeFlag' | 'startTime' | 'endTime' | 'nextDeductTime' | 'strategyStatus' | 'remaindDays'
>

interface TermOptions {
  /** A free plan tells when it is free, not how many days are left. */
  freePeriod?: boolean
  /** The sentence that says when the plan is next paid for, in place of the end of the time that is paid. */
  renewsKey?: string
}

/** The line under a plan's name: when it is paid for again, the time that it is free, or the days that are left. */
export function planTerm(plan: Partial<Term>, {freePeriod = true, renewsKey}: TermOptions = {}): string {
  const {renewFlag, freeFlag, startTime, endTime = '', nextDeductTime, strategyStatus, remaindDays} = plan
  const renewsOn = (renewsKey && nextDeductTime) || endTime
  // A plan that waits has no dates yet.
  if (renewFlag && renewsOn) {
    if (isRenewalMissed(renewsOn)) return t('payResult.failInfo')
    return renewsKey ? t(renewsKey, {param0: renewsOn}) : t('service.time.renewFee') + marks().colon + renewsOn
  }
  if (freeFlag && freePeriod) return startTime ? `${startTime} - ${endTime}` : ''
  const days = strategyStatus === 'expired' ? 0 : remaindDays
  return days === undefined ? '' : t('service.canUseTime', {days})
}
