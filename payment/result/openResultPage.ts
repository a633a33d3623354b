import {reportError} from '@app/runtime/errors/reportError'
import {payBridge} from '../core/payBridge'
import {returnTarget} from '../core/returnTarget'
import type {PaymentConfig, PaypalApproval} from '../core/types'

/** What a provider has told of the payment. */
interface Told {
  originalTransactionId?: string | undefined
  approval?: PaypalApproval | undefined
}

/** Opens the page that a payment ends on, if its caller has named one. */
export function openResultPage(config: PaymentConfig, {originalTransactionId, approval}: Told = {}): void {
  const brought = approval && {PayerID: approval.payerId, token: approval.token, custom: approval.custom}
  const {moduleKey, moduleName, props} = returnTarget(config, {originalTransactionId, ...brought})
  if (moduleKey && moduleName) payBridge.startModule({mk: moduleKey, mn: moduleName, ext: props}).catch(reportError)
}
