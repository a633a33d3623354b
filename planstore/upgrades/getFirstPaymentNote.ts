import type {Amount} from '../core/types'

/** Returns the translation key of the note that says how the first payment for an upgrade is calculated. */
export function getFirstPaymentNote(amount: Amount): string {
  const isFree = Number(amount) === 0
  return isFree ? 'service_monthly_plan_upgrade_tips' : 'service_yearly_plan_upgrade_tips'
}
