import {getRefusalReason, parseRefusedOrder} from '@app/payment/core/orderRefusal'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import type {Container} from '../../../core/containers'
import {showPlanError, showShopError} from '../../../core/errorToasts'
import {serviceConfig} from '../../../core/goods/serviceConfig'
import {openOrders} from '../../../core/openPlugins'
import {wasErrorShown} from '../../../core/request'
import type {ChargeType, Environment} from '../../../core/types'
import {fetchExistingPlanText} from './fetchExistingPlanText'
import {getOrderRefusalNotice} from './getOrderRefusalNotice'

interface Refusal {
  /** Error from the refused order, payment or free plan. */
  failure: unknown
  /** Opens the plan that prevents the purchase. */
  openPlan?(strategyId?: string, orderNo?: string): void
  /** Type of service on sale, only set by the shop. The notice may then name the plan that prevents the purchase. */
  shop?: ChargeType
  /** Environment of the shop. `kolvetra` stands for the partner edition. */
  environment?: Environment
  /**
   * Refetches the offers. Only called once the user has read that the offer has expired, because the page may close if
   * none are left.
   */
  refetch?: (() => void) | undefined
}

/** Returns the last part of the analytics IDs for the shop's buttons. */
const getShopButtonIds = (code: unknown): {confirm: string; cancel?: string} => {
  switch (getRefusalReason(code)) {
    case 'unfinished':
      return {confirm: 'hasUnpaidOrderConfirm_8f8b47', cancel: 'hasUnpaidOrderCcancel_7eacfd'}
    case 'subscribed':
      return {confirm: '13551Confirm_19a7a5', cancel: '13551Ccancel_6ee6a4'}
    default:
      return {confirm: `${code}Confirm_20c0d8`}
  }
}

/**
 * Tells the user why an order, a payment or a free plan was refused, and leads to the order or plan that caused it.
 * Skips errors that the request layer has already shown.
 */
export async function showRefusalNotice(refusal: Refusal, {dialogs, launch}: Container): Promise<void> {
  const {failure, openPlan, shop, environment, refetch} = refusal
  const {code} = Object(failure)
  if (wasErrorShown(failure) || (shop ? showShopError : showPlanError)(code)) return
  const {orderNo, strategyId} = parseRefusedOrder(failure)
  const isPartner = environment === 'kolvetra'
  const notice = shop ? getOrderRefusalNotice(code, isPartner ? 'Kolvetra' : 'Base') : getOrderRefusalNotice(code)
  const leads = {
    order: () =>
      openOrders({
        orderNo,
        enter_from: shop ? 'vas-goods' : launch.enter_from,
        ...(isPartner && {sourceType: 'getStrategyIdError_kv'}),
      }),
    plan: () => openPlan?.(strategyId, orderNo),
  }
  const onPress = notice.opens && leads[notice.opens]
  // The partner's translations exist only in the `vasGoods` namespace.
  const text = (key: string, params?: object) =>
    t(isPartner && !key.includes(':') ? `vasGoods:${key}` : key, {...params})
  if ('toast' in notice) {
    toast.info(text(notice.toast, {param0: t(`vasGoods:${serviceConfig[shop ?? 'vipStrategy'].chargeTypeText}`)}))
    onPress?.()
    return
  }
  const {title, content, confirm, cancel} = notice
  const namesPlan = shop && !isPartner && getRefusalReason(code) === 'subscribed'
  const ids = shop && getShopButtonIds(code)
  const getButtonId = (button: 'confirm' | 'cancel', defaultId: string) =>
    ids ? `${shop}_paymentError_${ids[button] ?? ''}` : `PaymentError_${defaultId}`
  dialogs.question?.ask({
    title: title && text(title),
    content: namesPlan ? await fetchExistingPlanText(strategyId) : text(content),
    conFirmText: text(confirm),
    confirmId: getButtonId('confirm', 'Confirm_0aaokc'),
    onConfirm: onPress,
    ...(refetch && getRefusalReason(code) === 'expired' && {onConfirm: refetch, onBack: refetch}),
    ...(cancel && {cancelText: text(cancel), cancelId: getButtonId('cancel', 'Cancel_0872dc')}),
  })
}
