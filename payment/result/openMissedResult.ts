import type {PaymentStage} from '../core/pendingPayments'
import {checkPayments, openPaidResult} from './openPaidResult'
import {isPaid} from './pollOrder'
import {loadEarlierPayments, type NewPurchase} from './preventRepeatPurchase'

/** Stages in which the user hasn't been told the outcome of a payment. */
const untoldStages: readonly PaymentStage[] = ['open', 'refused', 'approved']

/**
 * Like `preventRepeatPurchase`, for a screen that opens with nothing to sell. Ignores payments made after `openedAt`,
 * because their provider still leads back to a result page, and payments with another plug-in's result page, which
 * doesn't record what it has shown.
 */
export async function openMissedResult({cameras, resultPage}: NewPurchase, openedAt: number): Promise<boolean> {
  const earlierPayments = await loadEarlierPayments({cameras})
  const missedPayments = earlierPayments.filter(
    ({config, stage, since}) =>
      since < openedAt && untoldStages.includes(stage) && config.returnRnInfo?.moduleKey === resultPage.moduleKey,
  )
  const checkedPayments = await checkPayments(missedPayments)
  return openPaidResult(checkedPayments.filter(({report}) => isPaid(report)))
}
