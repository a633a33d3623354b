import {showOpenFailure} from '@app/services/base/showOpenFailure'
import {initH5Hosts, isCompleteUrl} from '../core/initH5Hosts'
import {payBridge} from '../core/payBridge'
import type {ProjectInfo} from '../core/types'
import {addPropsToH5Url} from '../core/webQuery'

interface ChangeCardOptions {
  orderNo?: string
  strategyId?: string
  strategyType?: string
  chargeType?: string
  enter_from?: string
  language?: string
  projectInfo?: ProjectInfo
}

/** Opens the web payment center, where the user can change the card of an auto-renewing order. */
export async function ChangeCard(options: ChangeCardOptions): Promise<void> {
  const {orderNo, strategyId, strategyType, enter_from, chargeType, language: lan, projectInfo} = options
  const {appCode, project, projectType} = projectInfo ?? {}
  const {H5_Pay_PayCenter} = await initH5Hosts({appCode, project, projectType})
  if (!isCompleteUrl(H5_Pay_PayCenter)) return
  const query = {orderNo, strategyId, strategyType, enter_from, chargeType, lan, toH5type: 'change'}
  payBridge.openWebContainer({url: addPropsToH5Url(H5_Pay_PayCenter, query)}, 'oversea').catch(showOpenFailure)
}
