/** What the page of a payment's result takes where its route says nothing. */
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

/** An update is a new order: nothing of the last one stays. */
export const orderData = {
  state: initial,
  reducers: {update: (_last: OrderDataState, order: OrderDataState) => order},
}
