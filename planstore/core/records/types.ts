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
  /** The server doesn't always send this key in the same case. */
  descriptiveAlert: 'DescriptiveAlert',
  continuousStorage: 'continuousCloudStorage',
  messageFilter: 'messagePushFilter',
} as const

/** A plan. Its dates are display text, except for AI insight, where they are timestamps in milliseconds. */
export interface StrategyInfo {
  id?: Id
  strategyName: string
  grade: string
  level: string
  strategyStatus: string
  strategyType?: string
  renewFlag: boolean
  freeFlag: boolean
  /** Duration in seconds. If undefined, no plan is active, whatever the other fields say. */
  serviceTime?: number
  startTime?: string | number
  endTime?: string | number
  remaindDays?: number
  allowDeviceNum: number
  bindDeviceNum: number
  /** Number of used slots in plans where every lens counts separately. */
  virtualCamera?: number
  /** Order number of the purchase, and the order ID that the AI insight plug-in uses for the plan. */
  operateId?: string
  orderId?: string
  nextDeductTime?: string
  chargeType?: string
  rightList: string[]
  [field: string]: unknown
}

export type StrategyDevice = Device & {channelName?: string; supportCloudAOR?: boolean}

export interface StrategyDetail {
  strategyInfo: StrategyInfo
  deviceList: StrategyDevice[]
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
  devPaasFlag: boolean
  supportCloudAOR: boolean
  supportAiInsight: boolean
  [field: string]: unknown
}

/** Plans of a camera, and the benefits available to it. */
export interface DeviceStrategyStatus {
  deviceInfo: StatusDevice
  /** using, soonExpired, expired or notExist. */
  strategyStatus: string
  /** Screens show the first one. */
  strategyList: StrategyInfo[]
  /** existNotUsed, using or expired. */
  freeStrategyStatus: string
  firstPeriodFree: boolean
  /** Whether the camera uses a SIM card, whose mobile data a plan consumes. */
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
