import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {toast} from '@app/ui/toast'
import {parseRefusedOrder} from '../core/orderRefusal'
import {getPaymentRegion} from '../core/PaymentLibConfig'
import {payBridge} from '../core/payBridge'
import {paymentText} from '../core/paymentText'
import type {PaymentConfig, PaymentError} from '../core/types'
import {getPaymentLayers} from './paymentLayers'
import {getMainlandNotice, getRefusalNotice} from './refusalNotice'

/** Explains the error code of a failed payment to the user and leads to the order or plan concerned, if any. */
export function showErrorCode({config, error}: {config: PaymentConfig; error: unknown}): void {
  const {error_code, error_info} = (error ?? {}) as Partial<PaymentError>
  const environment = config.environment || getPaymentRegion()
  const notice =
    environment === 'mainland'
      ? getMainlandNotice(error_code)
      : getRefusalNotice(error_code, config.projectInfo?.projectType)
  if (!notice) return

  const {orderNo, strategyId} = parseRefusedOrder(error_info)
  if ('toast' in notice) {
    toast.info(paymentText(notice.toast))
    if (notice.opens) openOrder(config, orderNo)
    return
  }
  const modal = getPaymentLayers() ?? config.modalConfig
  modal?.show({
    visible: true,
    title: paymentText(notice.title),
    content: paymentText(notice.content),
    buttons: {
      confirm: paymentText(notice.confirm),
      cancel: notice.cancel && paymentText(notice.cancel),
      confirmElementId: 'PaymentError_Confirm_0aaokc',
      cancelElmentId: 'PaymentError_Cancel_0872dc',
    },
    onConfirm() {
      if (notice.opens === 'order') openOrder(config, orderNo)
      if (notice.opens === 'plan') config.ToStrategyDetail?.(strategyId, orderNo)
      modal.hide()
    },
    onCancel: () => modal.hide(),
  })
}

/** Opens the order that caused the refusal, or the list of orders if the server didn't name it. */
function openOrder({projectInfo, enter_from}: PaymentConfig, orderNo?: string) {
  const sourceType = projectInfo?.projectType === 'Kolvetra' ? 'paymentError_kv' : false
  const page = orderNo
    ? {mn: 'VasOrderDetail', ext: {sourceType, enter_from, orderNo}}
    : {mn: 'VasOrderList', ext: {sourceType, enter_from}}
  payBridge.startModule({mk: 'vas-order-oversea', ...page}).catch(showOpenFailure)
}
