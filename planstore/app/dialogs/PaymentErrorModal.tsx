/*
 * Registers `dealError` under the name `payError`, which turns a failed order or payment into
 * either a toast or a question with buttons. `payFailureNotice` picks the texts by the failure's
 * code, while the order number and plan id taken from the refusal decide where the user is led.
 */
import {refusedOrder} from '@app/payment/core/orderRefusal'
import {t} from '@app/runtime/i18n/t'
import {toast} from '@app/ui/toast'
import {useState} from 'react'
import {type AskedQuestion, QuestionDialog} from '../../common/dialogs/QuestionDialog'
import {type PayFailure, useContainer} from '../../core/containers'
import {isOEM} from '../../core/editionSwitches'
import {openOrders} from '../../core/go'
import {payFailureNotice} from './payFailureNotice'
import {useContainerDialog} from './useContainerDialog'

/** Tells why an order or a payment failed, and leads on. */
export function PaymentErrorModal() {
  const {launch} = useContainer()
  const [isOpen, setOpen] = useState(false)
  const [question, setQuestion] = useState<AskedQuestion>()

  function dealError({error, OrderModuleVersion: bundleVersion, ToStrategyDetail}: PayFailure) {
    const {orderNo, strategyId} = refusedOrder(error)
    // `Object(error)` lets `code` be read even if the error is null or undefined. The code is then
    // undefined, which gives the general failure toast.
    const notice = payFailureNotice(Object(error).code, isOEM)
    const go = {
      order: () => openOrders({orderNo, enter_from: launch.enter_from, bundleVersion}),
      plan: () => ToStrategyDetail?.(strategyId, orderNo),
    }
    const lead = notice.opens && go[notice.opens]
    // A toast has no button, so the lead runs at once. In the dialog it waits for the confirm
    // button.
    if ('toast' in notice) {
      toast.info(t(notice.toast))
      lead?.()
      return
    }
    const {title, content, confirm, cancel} = notice
    setQuestion({
      title: title && t(title),
      content: t(content),
      confirm: {text: t(confirm), elementId: 'PaymentError_Confirm_0aaokc', onPress: lead},
      cancel: cancel ? {text: t(cancel), elementId: 'PaymentError_Cancel_0872dc'} : undefined,
    })
    setOpen(true)
  }
  useContainerDialog('payError', () => ({dealError}))

  return <QuestionDialog question={question} isOpen={isOpen} onHide={() => setOpen(false)} />
}
