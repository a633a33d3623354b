import {payBridge} from '../core/payBridge'
import {validPaypalPay} from '../core/providerOf'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {checked} from './checked'
import {htmlOf} from './htmlOf'

/** Pays on PayPal's page, in the host's web view. */
export class PaypalPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    return checked(validPaypalPay(payAppId))
  }

  async openPay(_config: PaymentConfig, _orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    await payBridge.openWebContainer({url: htmlOf(payment)})
  }
}
