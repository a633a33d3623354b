import {reportError} from '@app/runtime/errors/reportError'
import {payBridge} from '../core/payBridge'
import {returnTarget} from '../core/returnTarget'
import type {PaymentConfig} from '../core/types'

/** Opens the page that a payment ends on, if its caller has named one. */
export function openResultPage(config: PaymentConfig, originalTransactionId?: string): void {
  const {moduleKey, moduleName, props} = returnTarget(config, {originalTransactionId})
  if (moduleKey && moduleName) payBridge.startModule({mk: moduleKey, mn: moduleName, ext: props}).catch(reportError)
}
