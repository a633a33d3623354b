import {reportError} from '@app/runtime/errors/reportError'
import {askWhetherAppStoreSells} from '../../../core/appStore'
import {protectModuleConfig} from '../../../core/config'
import {records} from '../../../core/records/fields'
import {getPayTypeList} from '../../../core/services/orders'
import {notePaymentError} from '../notePaymentError'

/** The last list that came, so that a later page shows its buttons at once. */
let known: string[] = []
export const knownPayTypes = (): string[] => known

/** The ways to pay on this phone, in the server's order. When it can't say, those that it named before. */
export async function loadPayTypes(screen: string): Promise<string[]> {
  try {
    await askWhetherAppStoreSells()
    const answer = await getPayTypeList({appleFlag: protectModuleConfig.appleFlag})
    const sorted = records(answer?.payInfo).sort((one, other) => Number(one.sort) - Number(other.sort))
    if (sorted.length) known = sorted.map(({payAppId}) => String(payAppId))
    else notePaymentError(screen, 'payment_visible', 'payment_visible_empty')
    return sorted.map(({payAppId}) => String(payAppId))
  } catch (failure) {
    if (!known.length) notePaymentError(screen, 'payment_visible', 'payment_visible_requestError')
    reportError(failure)
    return known
  }
}
