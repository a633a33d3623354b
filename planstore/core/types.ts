/** Ids and counts come as numbers or as texts: compare them as text. */
export type Id = number | string
/** As the server wrote it, so that "9.90" shows as sent. */
export type Amount = number | string
/** The two families of plans. */
export type ChargeType = 'vipStrategy' | 'aiInsightStrategy'
/** Whose shop a goods page is: the overseas one, in every edition, unless the page is told another. */
export type Environment = 'oversea' | 'mainland' | 'kolvetra'

export interface DeviceRef {
  deviceId: string
  channelId?: string
  /** "-1" and the empty text: none. */
  productId?: string
}

/** A camera, or one lens of several. Fields that are not named here travel on and are sent back as they came. */
export interface Device extends DeviceRef {
  deviceName?: string
  deviceModelPic?: string
  isMultiCamera?: boolean | 'true' | 'false'
  /** Places that it takes in a plan. */
  multiView?: Id
  isShare?: boolean
  devPaasFlag?: boolean
  /** false: it can't take the plan. */
  deviceSupport?: boolean
  strategyStatus?: string
  sdcardStatus?: string
  /** It has a plan that renews already; lists for buying name the first, those for binding the second. */
  currentRenewFlag?: boolean
  renewFlag?: boolean
  disabled?: boolean
  key?: string
  /** The lenses of a camera that has several. */
  channels?: Device[]
  [field: string]: unknown
}
