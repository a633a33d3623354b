import {reportError} from '@app/runtime/errors/reportError'
import {payBridge} from '../core/payBridge'
import {returnTarget} from '../core/returnTarget'
import type {PaymentConfig, PaypalApproval} from '../core/types'

/** Data about the payment that the provider returned. */
interface Told {
  originalTransactionId?: string | undefined
  approval?: PaypalApproval | undefined
}

/** Opens the result page of a payment, if the caller has set one. */
export function openResultPage(config: PaymentConfig, {originalTransactionId, approval}: Told = {}): void {
  const brought = approval && {PayerID: approval.payerId, token: approval.token, custom: approval.custom}
  const {moduleKey, moduleName, props} = returnTarget(config, {originalTransactionId, ...brought})
  if (moduleKey && moduleName) payBridge.startModule({mk: moduleKey, mn: moduleName, ext: props}).catch(reportError)
}
