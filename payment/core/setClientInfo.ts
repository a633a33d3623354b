import {type ClientInfo, getClientInfoMainland, getClientInfoOversea} from '@app/runtime/utils/clientInfo'
import {getPaymentPlugin} from './getPaymentPlugin'
import {getPaymentRegion} from './PaymentLibConfig'
import type {Environment} from './types'

/** Fetches the current sign-in from the host, which also updates the library's configuration. */
export function setClientInfo(environment: Environment = getPaymentRegion()): Promise<ClientInfo> {
  const plugin = getPaymentPlugin()
  return environment === 'mainland' ? getClientInfoMainland(plugin) : getClientInfoOversea(plugin)
}
