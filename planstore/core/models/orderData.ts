/** Fallbacks for parameters that are missing from the route of the payment result screen. */
export interface OrderDataState {
  orderNo?: string
  payOrderNo?: string
  payAppId?: string
  token?: string
  deviceId?: string
  channelId?: string
  productId?: string
  scId?: string
  scName?: string
  isRenew?: boolean
  isFree?: boolean
  isUpgrade?: boolean
  level?: string
  freeStrategy?: object
}

const initial: OrderDataState = {}

/** Each update is a new order and replaces the whole state, so nothing of the previous order remains. */
export const orderData = {
  state: initial,
  reducers: {update: (_last: OrderDataState, order: OrderDataState) => order},
}
