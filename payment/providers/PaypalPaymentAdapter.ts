import {payBridge} from '../core/payBridge'
import {validPaypalPay} from '../core/paymentProviders'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {buildValidationResult} from './buildValidationResult'
import {getPaymentPayload} from './getPaymentPayload'

/** Pays on PayPal's page, in the host's web view. */
export class PaypalPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    return buildValidationResult(validPaypalPay(payAppId))
  }

  async openPay(_config: PaymentConfig, _orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    await payBridge.openWebContainer({url: getPaymentPayload(payment)})
  }
}
