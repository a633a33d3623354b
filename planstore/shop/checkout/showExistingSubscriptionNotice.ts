import {parseRefusedOrder} from '@app/payment/core/orderRefusal'
import {t} from '@app/runtime/i18n/t'
import {checkUpgradeForIOS, type UpgradeCheck} from '../../common/landing/checkUpgradeForIOS'
import {fetchExistingPlanText} from '../../common/pay/refusals/fetchExistingPlanText'
import {getPlanDetailsTarget} from '../../common/plans/getPlanDetailsTarget'
import type {Container} from '../../core/containers'
import type {useNavigate} from '../../core/navigation'
import type {ChargeType, Device} from '../../core/types'
import type {useOpenGoodsRoute} from '../shared/useOpenGoodsRoute'
import type {ShopPurchase} from './toOfferPurchase'

interface RefusedPurchase extends Pick<ShopPurchase, 'goods'> {
  failure: unknown
  devices: readonly Device[]
  /** Whether the page sells outside the App Store. */
  isWithoutAppStore?: boolean | undefined
  chargeType: ChargeType
  openGoodsRoute: ReturnType<typeof useOpenGoodsRoute>
  go: ReturnType<typeof useNavigate>
}

/** Question whether to open the plan that prevents the purchase. */
interface Notice {
  content: string
  /** IDs of the buttons in analytics. */
  confirmId: string
  cancelId: string
  open(): void
}

const text = (key: string, params?: Record<string, unknown>) => t(`vasGoods:${key}`, params)

/**
 * Explains that the App Store doesn't allow a second subscription, and offers to upgrade the existing plan for these
 * cameras, or else to view it.
 */
export async function showExistingSubscriptionNotice(refused: RefusedPurchase, {dialogs}: Container): Promise<void> {
  const {content, confirmId, cancelId, open} = await getNotice(refused)
  const {chargeType} = refused
  dialogs.question?.ask({
    title: text('commont.tip.text'),
    content,
    conFirmText: text('message_message_godetail'),
    confirmId: `${chargeType}_paymentError_${confirmId}`,
    onConfirm: open,
    cancelText: text('button.cancel'),
    cancelId: `${chargeType}_paymentError_${cancelId}`,
  })
}

async function getNotice(refused: RefusedPurchase): Promise<Notice> {
  const {failure, isWithoutAppStore, goods, devices, chargeType, openGoodsRoute, go} = refused
  const upgradeCheck: UpgradeCheck = isWithoutAppStore
    ? {needUpgrade: false}
    : await checkUpgradeForIOS({deviceList: [...devices], level: goods.grade, ownPlanFirst: true, chargeType})
  if (upgradeCheck.needUpgrade)
    return {
      content: text('service_subscribe_plan_can_upgrade_popup'),
      confirmId: 'needUpgrade_f9016a',
      cancelId: 'cancelUpgrade_dfa0bf',
      open: () => openGoodsRoute('UpgradeForChannel', upgradeCheck.upgradeInfo),
    }

  const {orderNo, strategyId: refusedPlanId} = parseRefusedOrder(failure)
  /** Plan that already includes the cameras or has room for them, if there is one. */
  const {strategyId: availablePlanId, orderId: availablePlanOrder} = upgradeCheck
  const viewPlanIds = {confirmId: 'hasAutoRenewIOSConfirm_1ce11e', cancelId: 'hasAutoRenewIOSCcancel_08f78d'}
  if (chargeType === 'aiInsightStrategy') {
    const hasAvailablePlan = availablePlanId !== undefined
    const key = hasAvailablePlan
      ? 'service_common_introduction_subscrib_available_plan_popup'
      : 'service_ios_upgrade_plan_to_already_exist_plan_popup'
    // An add-on's ID can equal that of a cloud plan, so identify the add-on by its order.
    const orderId = availablePlanOrder || orderNo
    return {
      content: text(key, {param0: text('common_service_name_qz_insight')}),
      ...viewPlanIds,
      open: () => go(getPlanDetailsTarget({hubStrategyKind: 'aiInsight', orderId})),
    }
  }

  const strategyId = availablePlanId ?? refusedPlanId
  return {
    content: await fetchExistingPlanText(strategyId),
    ...viewPlanIds,
    open: () => openGoodsRoute('StrategyDetail', {strategyId, orderNo, orderId: orderNo}),
  }
}
