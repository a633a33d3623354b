import {parseRefusedOrder} from '@app/payment/core/orderRefusal'
import {t} from '@app/runtime/i18n/t'
import {checkUpgradeForIOS} from '../../common/landing/checkUpgradeForIOS'
import {fetchExistingPlanText} from '../../common/pay/refusals/fetchExistingPlanText'
import {getPlanDetailsTarget} from '../../common/plans/getPlanDetailsTarget'
import type {Container} from '../../core/containers'
import type {useNavigate} from '../../core/navigation'
import type {ChargeType, Id} from '../../core/types'
import type {useOpenGoodsRoute} from '../shared/useOpenGoodsRoute'
import type {ShopPurchase} from './toOfferPurchase'

interface RefusedPurchase extends Pick<ShopPurchase, 'goods' | 'devices'> {
  failure: unknown
  /** Whether the page sells outside the App Store. */
  isWithoutAppStore?: boolean | undefined
  chargeType: ChargeType
  openGoodsRoute: ReturnType<typeof useOpenGoodsRoute>
  go: ReturnType<typeof useNavigate>
}

const text = (key: string, params?: Record<string, unknown>) => t(`vasGoods:${key}`, params)

/**
 * Explains that the App Store doesn't allow a second subscription, and offers to upgrade the existing plan for these
 * cameras, or else to view it.
 */
export async function showExistingSubscriptionNotice(refused: RefusedPurchase, {dialogs}: Container): Promise<void> {
  const {failure, isWithoutAppStore, goods, devices, chargeType, openGoodsRoute, go} = refused
  const {orderNo, strategyId} = parseRefusedOrder(failure)
  const {deviceId, productId, channelId, isShare: isDeviceShare} = devices[0] ?? {}
  const question = {
    deviceList: [...devices],
    level: goods.grade,
    ownPlanFirst: true,
    chargeType,
    extendJumpProps: {deviceId, productId, channelId, isDeviceShare},
  }
  const {needUpgrade, upgradeInfo, ...existingPlan} = isWithoutAppStore
    ? {needUpgrade: false}
    : await checkUpgradeForIOS(question)
  const ask = (content: string, [confirm, cancel]: [string, string], onConfirm: () => void) =>
    dialogs.question?.ask({
      title: text('commont.tip.text'),
      content,
      conFirmText: text('message_message_godetail'),
      confirmId: `${chargeType}_paymentError_${confirm}`,
      onConfirm,
      cancelText: text('button.cancel'),
      cancelId: `${chargeType}_paymentError_${cancel}`,
    })
  if (needUpgrade) {
    const toUpgrade = () => openGoodsRoute('UpgradeForChannel', upgradeInfo)
    ask(text('service_subscribe_plan_can_upgrade_popup'), ['needUpgrade_f9016a', 'cancelUpgrade_dfa0bf'], toUpgrade)
    return
  }
  const ids: [string, string] = ['hasAutoRenewIOSConfirm_1ce11e', 'hasAutoRenewIOSCcancel_08f78d']
  if (chargeType === 'aiInsightStrategy') {
    // An add-on's ID can equal that of a cloud plan, so identify the add-on by its order.
    const hasRoom = existingPlan.strategyId !== undefined
    const param0 = text('common_service_name_qz_insight')
    const key = hasRoom
      ? 'service_common_introduction_subscrib_available_plan_popup'
      : 'service_ios_upgrade_plan_to_already_exist_plan_popup'
    ask(text(key, {param0}), ids, () =>
      go(getPlanDetailsTarget({hubStrategyKind: 'aiInsight', orderId: existingPlan.orderId || orderNo})),
    )
    return
  }
  const planId: Id | undefined = existingPlan.strategyId ?? strategyId
  ask(await fetchExistingPlanText(planId), ids, () =>
    openGoodsRoute('StrategyDetail', {strategyId: planId, orderNo, orderId: orderNo}),
  )
}
