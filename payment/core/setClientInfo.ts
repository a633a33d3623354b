import {getRunningPlugin} from '@app/runtime/runningPlugin'
import {type ClientInfo, getClientInfoMainland, getClientInfoOversea} from '@app/runtime/utils/clientInfo'
import {getPaymentRegion} from './PaymentLibConfig'
import type {Environment} from './types'

/** Fetches the current sign-in from the host, which also updates the library's configuration. */
export function setClientInfo(environment: Environment = getPaymentRegion()): Promise<ClientInfo> {
  const plugin = getRunningPlugin()
  return environment === 'mainland' ? getClientInfoMainland(plugin) : getClientInfoOversea(plugin)
}
