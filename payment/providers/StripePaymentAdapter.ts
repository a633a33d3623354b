import {CheckSupportInApple} from '../appStore'
import {initH5Hosts, isWebAddress} from '../core/initH5Hosts'
import {PaymentLibConfig, payRegion} from '../core/PaymentLibConfig'
import {payBridge} from '../core/payBridge'
import {validStripePay} from '../core/providerOf'
import {returnTarget} from '../core/returnTarget'
import {setClientInfo} from '../core/setClientInfo'
import type {PaymentAdapter, PaymentConfig} from '../core/types'
import {addPropsToH5Url} from '../core/webQuery'
import {checked} from './checked'

/** Pays by card in the web payment center, which creates the payment itself. */
export class StripePaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    return checked(validStripePay(payAppId))
  }

  async openPay(config: PaymentConfig) {
    const {orderId, environment = payRegion(), createPaymentProps, projectInfo, appleFlag} = config
    const {H5_Pay_PayCenter} = await initH5Hosts(PaymentLibConfig.projectInfo)
    if (!isWebAddress(H5_Pay_PayCenter)) throw 'the pay centre has no address'
    const {language} = await setClientInfo(environment)
    const canUseAppStore = await CheckSupportInApple(environment, projectInfo?.projectType)
    const {moduleKey, moduleName, props} = returnTarget(config, {...createPaymentProps, orderNo: orderId})
    // The caller's `appleFlag` takes precedence, because a screen may sell without the App Store.
    const query = {...props, moduleKey, moduleName, lan: language, appleFlag: appleFlag ?? Number(canUseAppStore)}
    await payBridge.openWebContainer({url: addPropsToH5Url(H5_Pay_PayCenter, query)})
  }
}
