/** An ID or a count. The server sends either type, so compare the values as strings. */
export type Id = number | string
/** An amount of money as the server sent it, so that "9.90" isn't shown as "9.9". */
export type Amount = number | string
/** The two kinds of plans: cloud plans and AI insight. */
export type ChargeType = 'vipStrategy' | 'aiInsightStrategy'
/**
 * Shop that a goods screen belongs to. It's "oversea" in every edition, unless the screen is opened for another shop.
 */
export type Environment = 'oversea' | 'mainland' | 'kolvetra'

export type DeviceRef = {
  deviceId: string
  channelId?: string
  /** "-1" or an empty string if there is none. */
  productId?: string
}

/** A camera, or one of its lenses. Fields that aren't declared here are kept and sent back to the server unchanged. */
export interface Device extends DeviceRef {
  deviceName?: string
  deviceModelPic?: string
  isMultiCamera?: boolean | 'true' | 'false'
  /** Number of slots that the camera takes in a plan. */
  multiView?: Id
  /** Name of the lens, if the camera has several. */
  channelName?: string
  isShare?: boolean
  devPaasFlag?: boolean
  /** Whether the camera can have the plan. Undefined if unknown. */
  deviceSupport?: boolean
  supportCloudAOR?: boolean
  /** Whether the camera uses a SIM card, so that cloud recording consumes mobile data. */
  fourBall?: boolean
  /** Whether the camera has unlimited mobile data, which rules out any other plan. */
  unlimitedFlowFlag?: boolean
  /** Whether a promotion is available for the camera. */
  promoteFlag?: boolean
  strategyStatus?: string
  aiInsightStrategyStatus?: string
  /** Grade of the camera's plan. Some lists call it `level`. */
  grade?: Id
  level?: Id
  /** Whether the camera is already in a plan. */
  strategyFlag?: boolean
  /** Number of cameras that this plan covers. */
  allowDeviceNumber?: Id
  current?: boolean
  /** Whether the camera is in the plan that is being changed. */
  _binded?: boolean
  /** State of the memory card, as the server sends it: "empty" if there is none. */
  sdcardStatus?: unknown
  /**
   * Whether the camera already has a plan that renews. Lists for buying use `currentRenewFlag`, lists for binding use
   * `renewFlag`.
   */
  currentRenewFlag?: boolean
  renewFlag?: boolean
  disabled?: boolean
  key?: string
  /** Lenses of a camera that has more than one. */
  channels?: Device[]
}
