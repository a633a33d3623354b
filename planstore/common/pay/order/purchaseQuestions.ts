import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import type {DialogQuestion} from '../../../core/containers'
import {openOrders} from '../../../core/navigation'
import type {CreatedOrder} from '../../../core/services/orders'
import {enabledSubscribeTax} from '../../../core/settings/editionSwitches'
import type {TappedOffer} from './isOfferStillValid'

// Questions that may come up once an order exists.

interface PriceAnswers {
  /** Pays the order at the price in the question. */
  onAccept(): void
  onDecline(): void
}

/** Builds the question for an order that costs more than displayed. */
export function buildHigherPriceQuestion(
  {finalAmount}: CreatedOrder,
  {goods, tag}: TappedOffer,
  answers: PriceAnswers,
): DialogQuestion {
  const totalLine = formatTotal(goods.currency, finalAmount)
  if (!enabledSubscribeTax) return buildPriceQuestion(totalLine, answers)
  const tax = Number(finalAmount) - Number(tag.now)
  const taxLine = t('service_subscribe_tax') + getPunctuation().colon + money(goods.currency, tax)
  return buildPriceQuestion(`${taxLine}\n${totalLine}`, answers)
}

/** Builds the question for an App Store order that costs the regular price, although a special one was displayed. */
export const buildRegularPriceQuestion = ({goods}: TappedOffer, answers: PriceAnswers): DialogQuestion =>
  buildPriceQuestion(formatTotal(goods.currency, goods.salePrice), answers)

const formatTotal = (currency: string, amount: unknown) => `${t('good.total')} ${money(currency, amount)}`

const buildPriceQuestion = (content: string, {onAccept, onDecline}: PriceAnswers): DialogQuestion => ({
  title: t('commont.tip.text'),
  content,
  conFirmText: t('mobile_common_go_on'),
  confirmId: 'PaymentTotal_Confirm',
  onConfirm: onAccept,
  cancelText: t('button.cancel'),
  cancelId: 'PaymentTotal_Cancel',
  onCancel: onDecline,
  onBack: onDecline,
})

/** Builds the question for an order whose payment never reached its provider. */
export const buildRetryQuestion = (
  {orderNo}: CreatedOrder,
  enter_from: string,
  onRetry: () => void,
): DialogQuestion => ({
  title: t('commont.tip.text'),
  content: t('vasGoods:cloud_network_anomaly_toast'),
  conFirmText: t('services:common_retry'),
  confirmId: 'PaymentLost_Retry',
  onConfirm: onRetry,
  cancelText: t('message_message_godetail'),
  cancelId: 'PaymentLost_Order',
  onCancel: () => openOrders({orderNo, enter_from}),
})
