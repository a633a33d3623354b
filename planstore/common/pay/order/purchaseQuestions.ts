import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import type {AskedQuestion} from '../../../core/containers'
import {openOrders} from '../../../core/go'
import type {Goods} from '../../../core/goods/types'
import type {CreatedOrder} from '../../../core/services/orders'

/** What a purchase asks on its way. Each goes on with the order that exists. */
export const purchaseQuestions = {
  costsMore: ({finalAmount}: CreatedOrder, {currency}: Goods, goOn: () => void, giveUp: () => void): AskedQuestion => ({
    title: t('commont.tip.text'),
    content: `${t('good.total')} ${money(currency, finalAmount)}`,
    confirm: {text: t('mobile_common_go_on'), elementId: 'PaymentTotal_Confirm', onPress: goOn},
    cancel: {text: t('button.cancel'), elementId: 'PaymentTotal_Cancel', onPress: giveUp},
    onBack: giveUp,
  }),
  /** It never got to its provider. */
  gotLost: ({orderNo}: CreatedOrder, enter_from: string, tryAgain: () => void): AskedQuestion => ({
    title: t('commont.tip.text'),
    content: t('vasGoods:cloud_network_anomaly_toast'),
    confirm: {text: t('services:common_retry'), elementId: 'PaymentLost_Retry', onPress: tryAgain},
    cancel: {
      text: t('message_message_godetail'),
      elementId: 'PaymentLost_Order',
      onPress: () => openOrders({orderNo, enter_from}),
    },
  }),
}
