import {markReported} from '@app/runtime/errors/reported'
import {askAppStore} from '../../../core/appStore'
import {getAppBundleId} from '../../../core/bridge'
import {containerOf, type PayFailure} from '../../../core/containers'
import {type Goods, PayType} from '../../../core/goods/types'
import {type CreatedOrder, createOrder} from '../../../core/services/orders'
import type {Id} from '../../../core/types'
import {notePaymentError} from '../notePaymentError'
import {type OrderOptions, orderBody} from './orderBody'

interface OrderRequest extends OrderOptions, Pick<PayFailure, 'ToStrategyDetail'> {
  payAppId: Id
  goods: Goods
  /** The container whose dialog explains a refusal. */
  rnKey: Id
  /** The caller explains it. */
  hidePaymentError?: boolean
  errorTrackInfo: {v_screen_name: string}
}

const payTypes: readonly string[] = Object.values(PayType)

async function post({payAppId, goods, ...options}: OrderRequest): Promise<CreatedOrder> {
  if (!payTypes.includes(String(payAppId).trim())) throw {code: 'notSupportPayType'}
  const {appleFlag, isSandBox} = await askAppStore()
  const appBundleId = options.otherInfo?.ApplePromotion && (await getAppBundleId())?.bundleId
  const order = await createOrder(orderBody(payAppId, goods, options, {appleFlag, bTestFlight: isSandBox, appBundleId}))
  if (!order?.orderNo) throw new Error('The server created no order')
  return order
}

/** Creates the order of a purchase, once. A refusal is explained and reported, and passed on for the caller to stop. */
export async function createStrategyOrder(order: OrderRequest): Promise<CreatedOrder> {
  try {
    return await post(order)
  } catch (error) {
    const {rnKey, ToStrategyDetail, hidePaymentError, errorTrackInfo} = order
    if (!hidePaymentError) containerOf(rnKey)?.dialogs.payError?.dealError({error, ToStrategyDetail})
    const {v_screen_name} = errorTrackInfo
    notePaymentError(v_screen_name, 'payment_order', 'payment_order_createError', {error_code: Object(error).code})
    markReported(error)
    throw error
  }
}
