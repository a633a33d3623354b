import {isIos} from '@app/runtime/phone/isAndroid'
import {Linking} from 'react-native'
import {APP_MISSING} from '../core/getPaymentFailure'
import {validAliPay} from '../core/paymentProviders'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {buildValidationResult} from './buildValidationResult'
import {getPaymentPayload} from './getPaymentPayload'
import {isAppInstalled} from './isAppInstalled'
import {delayForPaymentApp, payWithHostSdk} from './payWithHostSdk'

const APP = 'alipays://'

/** Pays with Alipay. Auto-renewing plans require its app. */
export class AliPayPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig, {isRenew}: PaymentOrderInfo) {
    const hasApp = await isAppInstalled(APP)
    const isAppMissing = isRenew && !hasApp
    return buildValidationResult(validAliPay(payAppId), isAppMissing ? APP_MISSING : undefined)
  }

  async openPay(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    const hasApp = await isAppInstalled(APP)
    const isSignedThroughApp = payment.aliSignType === 'alipayApp'
    if (orderInfo.isRenew && !isSignedThroughApp) {
      // The server has sent a link to the contract instead of an order.
      await Linking.openURL(getPaymentPayload(payment))
      return delayForPaymentApp()
    }
    payWithHostSdk('Alipay', {config, orderInfo, payment})
    // On iOS without the app, there is none to wait for.
    if (isIos() && !hasApp) return
    await delayForPaymentApp()
  }
}
