import {CheckSupportInApple} from '../appStore'
import {getReturnTarget} from '../core/getReturnTarget'
import {initH5Hosts, isCompleteUrl} from '../core/initH5Hosts'
import {getPaymentRegion, PaymentLibConfig} from '../core/PaymentLibConfig'
import {payBridge} from '../core/payBridge'
import {validStripePay} from '../core/paymentProviders'
import {setClientInfo} from '../core/setClientInfo'
import type {PaymentAdapter, PaymentConfig} from '../core/types'
import {addPropsToH5Url} from '../core/webQuery'
import {buildValidationResult} from './buildValidationResult'

/** Pays by card in the web payment center. */
export class StripePaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    return buildValidationResult(validStripePay(payAppId))
  }

  async openPay(config: PaymentConfig) {
    const {orderId, environment = getPaymentRegion(), createPaymentProps, projectInfo, appleFlag} = config
    const {H5_Pay_PayCenter} = await initH5Hosts(PaymentLibConfig.projectInfo)
    if (!isCompleteUrl(H5_Pay_PayCenter)) throw 'invalid URL of the payment center'
    const {language} = await setClientInfo(environment)
    const canUseAppStore = await CheckSupportInApple(environment, projectInfo?.projectType)
    const {moduleKey, moduleName, props} = getReturnTarget(config, {...createPaymentProps, orderNo: orderId})
    // The caller's `appleFlag` takes precedence, because some screens sell outside the App Store even if it is
    // available.
    const query = {...props, moduleKey, moduleName, lan: language, appleFlag: appleFlag ?? Number(canUseAppStore)}
    await payBridge.openWebContainer({url: addPropsToH5Url(H5_Pay_PayCenter, query)})
  }
}
