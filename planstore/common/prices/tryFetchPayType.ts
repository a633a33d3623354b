import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {reportGoodsError} from '../../core/goods/reportGoodsError'
import {getRenewInfo} from '../../core/services/orders'
import {protectModuleConfig} from '../../core/settings/config'
import type {Id} from '../../core/types'

const {chargeType} = protectModuleConfig

/** Fetches where a plan was originally paid for. Returns undefined if the server doesn't say. */
export async function fetchPayType(strategyId: Id): Promise<'appStore' | 'elsewhere' | undefined> {
  // Updates the App Store flag that `getRenewInfo` adds to its request.
  await fetchAppStoreAvailability()
  const info = await getRenewInfo({strategyId, chargeType, needEncode: true, encodeType: 'encrypt'})
  if (!info.payType) return undefined
  return String(info.payType).toLowerCase() === 'applepay' ? 'appStore' : 'elsewhere'
}

/** Fetches where a plan was originally paid for. Returns undefined if that is unknown or the request fails. */
export async function tryFetchPayType(strategyId: Id): ReturnType<typeof fetchPayType> {
  try {
    return await fetchPayType(strategyId)
  } catch (failure) {
    const type = 'Failed to fetch original purchase info for plan change'
    reportGoodsError(type, 'originalPayType', failure, {params: {strategyId, chargeType}})
    return undefined
  }
}
