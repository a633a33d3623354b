import type {Device, Id} from '../types'

/** Benefits that a plan can include, by the server's keys. */
export const RightsKey = {
  storage: 'storageStrategy',
  download: 'localRecordDownload',
  securityReport: 'securityReportStrategy',
  sharing: 'deviceShareStrategy',
  inspection: 'inspectionStrategy',
  humanAlarm: 'humanAlarmStrategy',
  dailyQuickLook: 'dailyQuickLook',
  shapeDetection: 'shapeDetection',
  /** The server may also send this key in lower case, so ignore case when comparing it. */
  descriptiveAlert: 'DescriptiveAlert',
  continuousStorage: 'continuousCloudStorage',
  messageFilter: 'messagePushFilter',
} as const

/**
 * A plan. Its dates are formatted for display, except for AI insight, where they are timestamps in milliseconds. Fields
 * that aren't declared here are kept and passed on unchanged.
 */
export interface StrategyInfo {
  id?: Id
  strategyName: string
  grade: string
  level: string
  strategyStatus: string
  strategyType?: string
  renewFlag: boolean
  freeFlag: boolean
  /** Duration in seconds. Without it, a camera's service screen treats the plan as inactive. */
  serviceTime?: number
  startTime?: string | number
  endTime?: string | number
  remaindDays?: number
  allowDeviceNum: number
  bindDeviceNum: number
  /** Number of used camera slots, if every lens counts separately. */
  virtualCamera?: number
  /** `operateId` is the order number of the purchase. `orderId` identifies the plan in the AI insight plug-in. */
  operateId?: string
  orderId?: string
  nextDeductTime?: string
  chargeType?: string
  /** Account that bought the plan. */
  strategyOwnerId?: Id
  strategyOwnerEmail?: string
  strategyOwnerIcon?: string
  /** "canceled" if the user has canceled the renewal. */
  subscriptionStatus?: string
  /** 1 if the plan changes to another one in the next period. */
  downgradeStatus?: number
  /** Whether the user can change the plan. */
  downgrade?: boolean
  /** Whether the camera that the plans were requested for can use this one. Undefined if unknown. */
  deviceSupport?: boolean
  rightList: string[]
}

export interface StrategyDetail {
  strategyInfo: StrategyInfo
  deviceList: Device[]
}

export interface StatusDevice {
  deviceId?: string
  channelId?: string
  productId?: string
  deviceOwnerId?: Id
  deviceName?: string
  deviceModelPic?: string
  /** Number of lenses; 1 for most cameras. */
  multiViewNum: number
  /** Whether the camera uses the device platform (PaaS) that AI detection switches and some gift cards require. */
  devPaasFlag: boolean
  supportCloudAOR: boolean
  supportAiInsight: boolean
}

/** Plans of a camera, and the benefits available to it. */
export interface DeviceStrategyStatus {
  deviceInfo: StatusDevice
  /** "using", "soonExpired", "expired" or "notExist". */
  strategyStatus: string
  /** Most screens show only the first one. */
  strategyList: StrategyInfo[]
  /** "existNotUsed", "using" or "expired". */
  freeStrategyStatus: string
  firstPeriodFree: boolean
  /** Whether the camera uses a SIM card, so that cloud recording consumes mobile data. */
  fourBall: boolean
  unlimitedFlowFlag: boolean
  expiredTime: string
  accompanyDays: number
  extraRights: string[]
  collectRights: string[]
  DescriptiveAlert: boolean
  humanAlarmStrategy: boolean
  inspectionStrategy: boolean
  /** Undefined if the camera has no message filter. */
  messagePushFilter?: string
  aiInsightInfo?: {strategyStatus: string; strategyInfo: StrategyInfo}
  popRemind: boolean
}
