import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {money} from '@app/services/base/money'
import type {DialogQuestion} from '../../../core/containers'
import {openOrders} from '../../../core/openPlugins'
import type {CreatedOrder} from '../../../core/services/orders'
import {enabledSubscribeTax} from '../../../core/settings/editionSwitches'
import type {TappedOffer} from './isOfferStillValid'

/** Dialogs shown during a purchase. Each continues with the order that already exists. */
export const purchaseQuestions = {
  costsMore: (
    {finalAmount}: CreatedOrder,
    {goods: {currency}, tag}: TappedOffer,
    goOn: () => void,
    giveUp: () => void,
  ): DialogQuestion => ({
    title: t('commont.tip.text'),
    content: [
      enabledSubscribeTax &&
        t('service_subscribe_tax') + getPunctuation().colon + money(currency, Number(finalAmount) - Number(tag.now)),
      `${t('good.total')} ${money(currency, finalAmount)}`,
    ]
      .filter(Boolean)
      .join('\n'),
    conFirmText: t('mobile_common_go_on'),
    confirmId: 'PaymentTotal_Confirm',
    onConfirm: goOn,
    cancelText: t('button.cancel'),
    cancelId: 'PaymentTotal_Cancel',
    onCancel: giveUp,
    onBack: giveUp,
  }),
  /** Shown if the App Store is going to charge the regular price instead of the special one. */
  lacksOffer: (order: CreatedOrder, tapped: TappedOffer, goOn: () => void, giveUp: () => void): DialogQuestion => ({
    ...purchaseQuestions.costsMore(order, tapped, goOn, giveUp),
    content: `${t('good.total')} ${money(tapped.goods.currency, tapped.goods.salePrice)}`,
  }),
  /** Shown if the payment never reached its provider. */
  retryPayment: ({orderNo}: CreatedOrder, enter_from: string, tryAgain: () => void): DialogQuestion => ({
    title: t('commont.tip.text'),
    content: t('vasGoods:cloud_network_anomaly_toast'),
    conFirmText: t('services:common_retry'),
    confirmId: 'PaymentLost_Retry',
    onConfirm: tryAgain,
    cancelText: t('message_message_godetail'),
    cancelId: 'PaymentLost_Order',
    onCancel: () => openOrders({orderNo, enter_from}),
  }),
}
