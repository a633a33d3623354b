import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import type {StrategyInfo} from '../../core/records/types'
import {formatPlanDates} from './formatPlanDates'
import {isRenewalMissed} from './isRenewalMissed'

type PlanDates = Pick<
  StrategyInfo,
  'renewFlag' | 'freeFlag' | 'startTime' | 'endTime' | 'nextDeductTime' | 'strategyStatus' | 'remaindDays'
>

interface TermOptions {
  /** Whether a free plan shows its free period instead of the days left. */
  freePeriod?: boolean
  /** Translation key of a text that names the next payment date. Without it, the end of the paid period is shown. */
  renewsKey?: string
}

/** Returns the line under a plan's name: the next renewal, the free period, or the days left. */
export function formatPlanTerm(plan: Partial<PlanDates>, {freePeriod = true, renewsKey}: TermOptions = {}): string {
  const {renewFlag, freeFlag, startTime, endTime = '', nextDeductTime, strategyStatus, remaindDays} = plan
  const renewalDate = renewsKey ? nextDeductTime || endTime : endTime
  // A plan that hasn't started has no dates yet, so there is no renewal date to show.
  if (renewFlag && renewalDate) return formatRenewal(renewalDate, renewsKey)
  if (freeFlag && freePeriod) return startTime ? formatPlanDates(startTime, endTime) : ''
  const days = strategyStatus === 'expired' ? 0 : remaindDays
  return days === undefined ? '' : t('service.canUseTime', {days})
}

function formatRenewal(date: string | number, renewsKey: string | undefined): string {
  if (isRenewalMissed(date)) return t('payResult.failInfo')
  if (renewsKey) return t(renewsKey, {param0: date})
  return t('service.time.renewFee') + getPunctuation().colon + date
}
