import {isIos} from '@app/runtime/phone/isAndroid'
import {Linking} from 'react-native'
import {validAliPay} from '../core/providerOf'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {checked} from './checked'
import {htmlOf} from './htmlOf'
import {appOpens, payInApp} from './mainlandNotices'
import {hasAppFor, notInstalled} from './paymentApp'

const APP = 'alipays://'

/** Pays with Alipay. Without its app, one-time payments use a web page and auto-renewing plans are refused. */
export class AliPayPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig, {isRenew}: PaymentOrderInfo) {
    const hasApp = await hasAppFor(APP)
    return checked(validAliPay(payAppId), isRenew && !hasApp && notInstalled)
  }

  async openPay(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    const hasApp = await hasAppFor(APP)
    if (orderInfo.isRenew && payment.aliSignType !== 'alipayApp') {
      await Linking.openURL(htmlOf(payment))
      return appOpens()
    }
    payInApp('Alipay', config, orderInfo, payment)
    if (hasApp || !isIos()) await appOpens()
  }
}
