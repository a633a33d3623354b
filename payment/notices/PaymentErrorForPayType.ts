import {toast} from '@app/ui/toast'
import {getPaymentProvider} from '../core/paymentProviders'
import {paymentText} from '../core/paymentText'
import type {ErrorMiddleware} from '../pipeline/PaymentMiddleware'
import {GlobalModalContext} from './paymentLayers'

const missingApp: Partial<Record<NonNullable<ReturnType<typeof getPaymentProvider>>, string>> = {
  wechat: 'cluod_install_wechat_tip',
  alipay: 'cluod_install_alipay_tip',
  momo: 'momopay.uninstall',
}

/** Error middleware that tells the user when the payment app isn't installed or the App Store is unavailable. */
export const PaymentErrorForPayType: ErrorMiddleware = async (config, error, next) => {
  const {payment_error, error_info} = Object(error)
  if (payment_error === 'payment_check_notSupport') {
    const provider = getPaymentProvider(config.payAppId)
    const content = provider && missingApp[provider]
    if (error_info === 'not install App' && content) {
      const modal = GlobalModalContext ?? config.modalConfig
      modal?.show({
        visible: true,
        title: paymentText('common_notice'),
        content: paymentText(content),
        buttons: {confirm: paymentText('common_i_know')},
        onConfirm: () => modal.hide(),
        onCancel: () => modal.hide(),
      })
    }
    if (error_info === 'app not support') toast.info(paymentText('payment_app_store_unavailable'))
  }
  await next()
}
