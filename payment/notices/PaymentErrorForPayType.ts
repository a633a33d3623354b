import {toast} from '@app/ui/toast'
import {getPaymentFailure} from '../core/getPaymentFailure'
import {getPaymentProvider, type Provider} from '../core/paymentProviders'
import {paymentText} from '../core/paymentText'
import type {PaymentConfig} from '../core/types'
import type {ErrorMiddleware} from '../pipeline/PaymentMiddleware'
import {getPaymentLayers} from './paymentLayers'

/** Error middleware that tells the user when the payment app isn't installed or the App Store is unavailable. */
export const PaymentErrorForPayType: ErrorMiddleware = async (config, error, next) => {
  const failure = getPaymentFailure(error)
  if (failure === 'missingApp') showMissingApp(config)
  if (failure === 'noAppStore') toast.info(paymentText('payment_app_store_unavailable'))
  await next()
}

const missingAppTexts: Partial<Record<Provider, string>> = {
  wechat: 'cluod_install_wechat_tip',
  alipay: 'cluod_install_alipay_tip',
  momo: 'momopay.uninstall',
}

function showMissingApp({payAppId, modalConfig}: PaymentConfig) {
  const provider = getPaymentProvider(payAppId)
  const content = provider && missingAppTexts[provider]
  if (!content) return
  const modal = getPaymentLayers() ?? modalConfig
  modal?.show({
    visible: true,
    title: paymentText('common_notice'),
    content: paymentText(content),
    buttons: {confirm: paymentText('common_i_know')},
    onConfirm: () => modal.hide(),
    onCancel: () => modal.hide(),
  })
}
