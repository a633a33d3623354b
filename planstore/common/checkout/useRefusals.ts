import {refusedOrder} from '@app/payment/core/orderRefusal'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {openOrders} from '../../core/go'
import {serviceConfig} from '../../core/goods/serviceConfig'
import {isPartner} from '../../core/goods/specs'
import type {BuyInfo} from '../../core/goods/types'
import type {ChargeType, Device, Id} from '../../core/types'
import type {AskedQuestion} from '../dialogs/QuestionDialog'
import {checkUpgradeForIOS} from '../landing/checkUpgradeForIOS'
import {refusalButtons, shopRefusal} from './shopRefusal'
import {useLead} from './useLead'

interface Sold {
  buyInfo: BuyInfo
  devices: Device[]
  chargeType: ChargeType
}

const text = (key: string, params?: Record<string, unknown>) => t(`vasGoods:${key}`, params)
/** The payment engine has told the user already. */
const isTold = (failure: unknown) => failure === 'not install App' || failure === 'app not support'
const SUBSCRIBED = 13551

/** Says what stands in the way of an order, and leads on. */
export function useRefusals({buyInfo, devices, chargeType}: Sold) {
  const lead = useLead()
  const [question, setQuestion] = useState<AskedQuestion>()
  const [isOpen, setOpen] = useState(false)
  const grade = buyInfo.goods?.grade

  function ask(asked: AskedQuestion) {
    setQuestion(asked)
    setOpen(true)
  }
  const button = (text: string, name: string, onPress?: () => void) => ({
    text,
    elementId: `${chargeType}_paymentError_${name}`,
    onPress,
  })
  const openPlan = (strategyId?: Id, orderNo?: string) =>
    lead('StrategyDetail', {strategyId, orderNo, orderId: orderNo})

  /** On an iPhone a running plan may have room for these cameras, or get it. */
  async function explainSubscribed(failure: unknown) {
    const {orderNo, strategyId} = refusedOrder(failure)
    const {deviceId, productId, channelId, isShare: isDeviceShare} = devices[0] ?? {}
    const {needUpgrade, upgradeInfo, ...room} = await checkUpgradeForIOS({
      deviceList: devices,
      level: grade,
      chargeType,
      extendJumpProps: {deviceId, productId, channelId, isDeviceShare},
    })
    const [title, details, cancel] = [text('commont.tip.text'), text('message_message_godetail'), text('button.cancel')]
    if (needUpgrade) {
      ask({
        title,
        content: text('service_subscribe_plan_can_upgrade_popup'),
        confirm: button(details, 'needUpgrade_f9016a', () => lead('UpgradeForChannel', upgradeInfo)),
        cancel: button(cancel, 'cancelUpgrade_dfa0bf'),
      })
      return
    }
    const isInsight = chargeType === 'aiInsightStrategy' && room.strategyId !== undefined
    ask({
      title,
      content: isInsight
        ? text('service_common_introduction_subscrib_available_plan_popup', {
            param0: text('common_service_name_qz_insight'),
          })
        : text('service_ios_upgrade_plan_to_already_exist_plan_popup', {param0: grade}),
      confirm: button(details, 'hasAutoRenewIOSConfirm_1ce11e', () => openPlan(room.strategyId ?? strategyId, orderNo)),
      cancel: button(cancel, 'hasAutoRenewIOSCcancel_08f78d'),
    })
  }

  async function explain(failure: unknown): Promise<void> {
    if (isTold(failure)) return
    const {code} = Object(failure) as {code?: unknown}
    if (code === SUBSCRIBED && buyInfo.buyType === 'buy' && !isPartner) return explainSubscribed(failure)

    const notice = shopRefusal(code)
    const {orderNo, strategyId} = refusedOrder(failure)
    const leads = {
      order: () => openOrders({orderNo, enter_from: 'vas-goods'}),
      plan: () => openPlan(strategyId, orderNo),
    }
    const onward = notice.opens && leads[notice.opens]
    if ('toast' in notice) {
      toast.info(text(notice.toast, {param0: text(serviceConfig[chargeType].chargeTypeText)}))
      onward?.()
      return
    }
    const {title, content, confirm, cancel} = notice
    const names = refusalButtons(code)
    ask({
      title: text(title),
      content: text(content, {param0: grade}),
      confirm: button(text(confirm), names.confirm, onward),
      ...(cancel && names.cancel && {cancel: button(text(cancel), names.cancel)}),
    })
  }

  return {dialog: {question, isOpen, onHide: () => setOpen(false)}, explain}
}
