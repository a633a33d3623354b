import {refusedOrder} from '@app/payment/core/orderRefusal'
import {t} from '@app/runtime/i18n/t'
import {checkUpgradeForIOS} from '../../common/landing/checkUpgradeForIOS'
import {planInTheWay} from '../../common/pay/refusals/planInTheWay'
import {planTarget} from '../../common/plans/planTarget'
import type {Container} from '../../core/containers'
import type {useGo} from '../../core/go'
import type {ChargeType, Id} from '../../core/types'
import type {useLead} from '../engine/useLead'
import type {ShopPurchase} from './shopSale'

interface Subscribed extends Pick<ShopPurchase, 'goods' | 'devices'> {
  failure: unknown
  /** Whether the page sells outside the App Store. */
  otherPay?: boolean | undefined
  chargeType: ChargeType
  lead: ReturnType<typeof useLead>
  go: ReturnType<typeof useGo>
}

const text = (key: string, params?: Record<string, unknown>) => t(`vasGoods:${key}`, params)

/**
 * Explains that the App Store doesn't allow a second subscription. Offers to open the active plan if it has room for
 * these cameras, or to upgrade it if possible.
 */
export async function explainSubscribed(refused: Subscribed, {dialogs}: Container): Promise<void> {
  const {failure, otherPay, goods, devices, chargeType, lead, go} = refused
  const {orderNo, strategyId} = refusedOrder(failure)
  const {deviceId, productId, channelId, isShare: isDeviceShare} = devices[0] ?? {}
  const question = {
    deviceList: [...devices],
    level: goods.grade,
    ownPlanFirst: true,
    chargeType,
    extendJumpProps: {deviceId, productId, channelId, isDeviceShare},
  }
  const {needUpgrade, upgradeInfo, ...room} = otherPay ? {needUpgrade: false} : await checkUpgradeForIOS(question)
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
    const toUpgrade = () => lead('UpgradeForChannel', upgradeInfo)
    ask(text('service_subscribe_plan_can_upgrade_popup'), ['needUpgrade_f9016a', 'cancelUpgrade_dfa0bf'], toUpgrade)
    return
  }
  const ids: [string, string] = ['hasAutoRenewIOSConfirm_1ce11e', 'hasAutoRenewIOSCcancel_08f78d']
  if (chargeType === 'aiInsightStrategy') {
    // Add-on plans have their own IDs, which can equal those of cloud plans, so identify the plan by its order.
    const hasRoom = room.strategyId !== undefined
    const param0 = text('common_service_name_qz_insight')
    const key = hasRoom
      ? 'service_common_introduction_subscrib_available_plan_popup'
      : 'service_ios_upgrade_plan_to_already_exist_plan_popup'
    ask(text(key, {param0}), ids, () =>
      go(planTarget({hubStrategyKind: 'aiInsight', orderId: room.orderId || orderNo})),
    )
    return
  }
  const planId: Id | undefined = room.strategyId ?? strategyId
  ask(await planInTheWay(planId), ids, () => lead('StrategyDetail', {strategyId: planId, orderNo, orderId: orderNo}))
}
