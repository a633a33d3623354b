import {type ClientInfo, getClientInfoMainland, getClientInfoOversea} from '@app/runtime/utils/clientInfo'
import {payRegion} from './PaymentLibConfig'
import {plugin} from './plugin'
import type {Environment} from './types'

/** Fetches the current sign-in from the host, which also updates the library's configuration. */
export const setClientInfo = (environment: Environment = payRegion()): Promise<ClientInfo> =>
  (environment === 'mainland' ? getClientInfoMainland : getClientInfoOversea)(plugin())
