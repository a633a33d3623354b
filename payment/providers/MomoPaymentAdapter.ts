import {Linking} from 'react-native'
import {validMomoPay} from '../core/providerOf'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {checked} from './checked'
import {htmlOf} from './htmlOf'
import {hasAppFor, notInstalled} from './paymentApp'

/** Pays in the MoMo app, opened through a link. */
export class MomoPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    const hasApp = await hasAppFor('momo://')
    return checked(validMomoPay(payAppId), !hasApp && notInstalled)
  }

  async openPay(_config: PaymentConfig, _orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    await Linking.openURL(htmlOf(payment))
  }
}
