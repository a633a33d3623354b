import {refusedOrder} from '@app/payment/core/orderRefusal'
import {t} from '@app/runtime/i18n/t'
import {checkUpgradeForIOS} from '../../common/landing/checkUpgradeForIOS'
import {planInTheWay} from '../../common/pay/refusals/planInTheWay'
import type {Container} from '../../core/containers'
import type {ChargeType, Id} from '../../core/types'
import type {useLead} from '../engine/useLead'
import type {ShopPurchase} from './shopSale'

interface Subscribed extends Pick<ShopPurchase, 'goods' | 'devices'> {
  failure: unknown
  /** The page sells without the App Store. */
  otherPay?: boolean | undefined
  chargeType: ChargeType
  lead: ReturnType<typeof useLead>
}

const text = (key: string, params?: Record<string, unknown>) => t(`vasGoods:${key}`, params)

/** Nobody can subscribe twice in the App Store: a running plan may have room for these cameras, or get it. */
export async function explainSubscribed(refused: Subscribed, {dialogs}: Container): Promise<void> {
  const {failure, otherPay, goods, devices, chargeType, lead} = refused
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
  const planId: Id | undefined = room.strategyId ?? strategyId
  const isInsight = chargeType === 'aiInsightStrategy' && room.strategyId !== undefined
  const param0 = text('common_service_name_qz_insight')
  ask(
    isInsight
      ? text('service_common_introduction_subscrib_available_plan_popup', {param0})
      : await planInTheWay(planId),
    ['hasAutoRenewIOSConfirm_1ce11e', 'hasAutoRenewIOSCcancel_08f78d'],
    () => lead('StrategyDetail', {strategyId: planId, orderNo, orderId: orderNo}),
  )
}
