import {getRefusalReason, parseRefusedOrder} from '@app/payment/core/orderRefusal'
import {getThrownFields} from '@app/runtime/errors/getThrownFields'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import type {Container, DialogQuestion} from '../../../core/containers'
import {showPlanError, showShopError} from '../../../core/errorToasts'
import {serviceConfig} from '../../../core/goods/serviceConfig'
import {openOrders} from '../../../core/openPlugins'
import {wasErrorShown} from '../../../core/request'
import {projectType} from '../../../core/settings/editionSwitches'
import type {ChargeType} from '../../../core/types'
import {fetchExistingPlanText} from './fetchExistingPlanText'
import {getOrderRefusalNotice} from './getOrderRefusalNotice'

interface Refusal {
  /** Error from the refused order, payment or free plan. */
  failure: unknown
  /** Opens the plan that prevents the purchase. */
  openPlan?(strategyId?: string, orderNo?: string): void
  /** Set by the shop, which has more specific notices. */
  shop?: {chargeType: ChargeType; edition: 'Base' | 'Kolvetra'} | undefined
  /**
   * Refetches the offers. Only called once the user has read that the offer has expired, because the page may close if
   * none are left.
   */
  refetch?: (() => void) | undefined
}

/**
 * Tells the user why an order, a payment or a free plan was refused, and leads to the order or plan that caused it.
 * Skips errors that the request layer has already shown.
 */
export async function showRefusalNotice(
  {failure, openPlan, shop, refetch}: Refusal,
  {dialogs, launch}: Container,
): Promise<void> {
  const {code} = getThrownFields<{code: unknown}>(failure)
  if (wasErrorShown(failure)) return
  const wasGeneralErrorShown = shop ? showShopError(code) : showPlanError(code)
  if (wasGeneralErrorShown) return

  const isPartnerShop = shop?.edition === 'Kolvetra'
  const notice = getOrderRefusalNotice(code, shop?.edition ?? projectType)
  const {orderNo, strategyId} = parseRefusedOrder(failure)

  /** Opens the order or the plan that the notice is about, if any. */
  function openCause() {
    if (notice.opens === 'plan') {
      openPlan?.(strategyId, orderNo)
    } else if (notice.opens === 'order') {
      const enter_from = shop ? 'vas-goods' : launch.enter_from
      openOrders({orderNo, enter_from, ...(isPartnerShop && {sourceType: 'getStrategyIdError_kv'})})
    }
  }

  function getText(key: string, params: Record<string, unknown> = {}): string {
    const hasNamespace = key.includes(':')
    // The partner's translations exist only in the `vasGoods` namespace.
    return t(isPartnerShop && !hasNamespace ? `vasGoods:${key}` : key, params)
  }

  if ('toast' in notice) {
    const serviceName = t(`vasGoods:${serviceConfig[shop?.chargeType ?? 'vipStrategy'].chargeTypeText}`)
    toast.info(getText(notice.toast, {param0: serviceName}))
    openCause()
    return
  }

  const dialog = dialogs.question
  if (!dialog) return
  const reason = getRefusalReason(code)
  const namesPlan = shop?.edition === 'Base' && reason === 'subscribed'
  // An expired offer has no order or plan to open.
  const afterExpiry = reason === 'expired' ? refetch : undefined
  dialog.ask({
    title: notice.title ? getText(notice.title) : '',
    content: namesPlan ? await fetchExistingPlanText(strategyId) : getText(notice.content),
    conFirmText: getText(notice.confirm),
    onConfirm: afterExpiry ?? openCause,
    onBack: afterExpiry,
    cancelText: notice.cancel && getText(notice.cancel),
    ...getButtonIds(code, shop?.chargeType),
  })
}

/** Returns the analytics IDs of the dialog's buttons. Those of the shop depend on the error. */
function getButtonIds(
  code: unknown,
  shopChargeType: ChargeType | undefined,
): Pick<DialogQuestion, 'confirmId' | 'cancelId'> {
  if (!shopChargeType) return {confirmId: 'PaymentError_Confirm_0aaokc', cancelId: 'PaymentError_Cancel_0872dc'}
  const prefix = `${shopChargeType}_paymentError_`
  switch (getRefusalReason(code)) {
    case 'unfinished':
      return {
        confirmId: `${prefix}hasUnpaidOrderConfirm_8f8b47`,
        cancelId: `${prefix}hasUnpaidOrderCcancel_7eacfd`,
      }
    case 'subscribed':
      return {confirmId: `${prefix}13551Confirm_19a7a5`, cancelId: `${prefix}13551Ccancel_6ee6a4`}
    default:
      return {confirmId: `${prefix}${code}Confirm_20c0d8`}
  }
}
