import {type ClientInfo, getClientInfoMainland, getClientInfoOversea} from '@app/runtime/utils/clientInfo'
import {payRegion} from './PaymentLibConfig'
import {plugin} from './plugin'
import type {Environment} from './types'

/** Asks the host for the sign-in of now; the library's configuration follows by itself. */
export const setClientInfo = (environment: Environment = payRegion()): Promise<ClientInfo> =>
  (environment === 'mainland' ? getClientInfoMainland : getClientInfoOversea)(plugin())
