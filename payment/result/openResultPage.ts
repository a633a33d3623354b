import {reportError} from '@app/runtime/errors/reportError'
import {getReturnTarget} from '../core/getReturnTarget'
import {payBridge} from '../core/payBridge'
import type {PaymentConfig, PaypalApproval, ReturnRnInfo} from '../core/types'

/** Payment data returned by the provider. */
interface ProviderData {
  originalTransactionId?: string | undefined
  approval?: PaypalApproval | undefined
}

/** Opens the result page of a payment, if the caller has set one. */
export function openResultPage(config: PaymentConfig, {originalTransactionId, approval}: ProviderData = {}): void {
  const approvalParams = approval && {PayerID: approval.payerId, token: approval.token, custom: approval.custom}
  const {moduleKey, moduleName, props} = getReturnTarget(config, {originalTransactionId, ...approvalParams})
  if (moduleKey && moduleName) payBridge.startModule({mk: moduleKey, mn: moduleName, ext: props}).catch(reportError)
}

export type ResultPage = Pick<ReturnRnInfo, 'moduleKey' | 'moduleName'>

/** Returns the config with another result page. A payment without any keeps none. */
export function replaceResultPage(config: PaymentConfig, page: ResultPage): PaymentConfig {
  const {returnRnInfo} = config
  return returnRnInfo ? {...config, returnRnInfo: {...returnRnInfo, ...page}} : config
}
