import {Linking} from 'react-native'
import {APP_MISSING} from '../core/getPaymentFailure'
import {validMomoPay} from '../core/paymentProviders'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {buildValidationResult} from './buildValidationResult'
import {getPaymentPayload} from './getPaymentPayload'
import {isAppInstalled} from './isAppInstalled'

/** Pays in the MoMo app, opened through a link. */
export class MomoPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    const hasApp = await isAppInstalled('momo://')
    return buildValidationResult(validMomoPay(payAppId), hasApp ? undefined : APP_MISSING)
  }

  async openPay(_config: PaymentConfig, _orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    await Linking.openURL(getPaymentPayload(payment))
  }
}
