import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {toast} from '@app/ui/toast'
import {parseRefusedOrder} from '../core/orderRefusal'
import {getPaymentRegion} from '../core/PaymentLibConfig'
import {payBridge} from '../core/payBridge'
import {paymentText} from '../core/paymentText'
import type {PaymentConfig} from '../core/types'
import {GlobalModalContext} from './paymentLayers'
import {getMainlandNotice, getRefusalNotice} from './refusalNotice'

/** Explains the error code of a failed payment to the user and leads to the order or plan concerned, if any. */
export function showErrorCode({config, error}: {config: PaymentConfig; error: unknown}): void {
  const {error_code, error_info} = Object(error)
  const {projectInfo, enter_from, ToStrategyDetail, modalConfig} = config
  const isMainland = (config.environment || getPaymentRegion()) === 'mainland'
  const notice = isMainland ? getMainlandNotice(error_code) : getRefusalNotice(error_code, projectInfo?.projectType)
  if (!notice) return

  const {orderNo, strategyId} = parseRefusedOrder(error_info)
  const openOrder = () => {
    const sourceType = projectInfo?.projectType === 'Kolvetra' && 'paymentError_kv'
    const page = orderNo
      ? {mn: 'VasOrderDetail', ext: {sourceType, enter_from, orderNo}}
      : {mn: 'VasOrderList', ext: {sourceType, enter_from}}
    payBridge.startModule({mk: 'vas-order-oversea', ...page}).catch(showOpenFailure)
  }

  if ('toast' in notice) {
    toast.info(paymentText(notice.toast))
    if (notice.opens) openOrder()
    return
  }
  const modal = GlobalModalContext ?? modalConfig
  modal?.show({
    visible: true,
    title: paymentText(notice.title),
    content: paymentText(notice.content),
    buttons: {
      confirm: paymentText(notice.confirm),
      ...(notice.cancel && {cancel: paymentText(notice.cancel)}),
      confirmElementId: 'PaymentError_Confirm_0aaokc',
      cancelElmentId: 'PaymentError_Cancel_0872dc',
    },
    onConfirm() {
      if (notice.opens === 'order') openOrder()
      if (notice.opens === 'plan') ToStrategyDetail?.(strategyId, orderNo)
      modal.hide()
    },
    onCancel: () => modal.hide(),
  })
}
