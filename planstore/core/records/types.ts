import type {Device, Id} from '../types'

/** What a plan gives, by the server's names. */
export const RightsKey = {
  storage: 'storageStrategy',
  download: 'localRecordDownload',
  securityReport: 'securityReportStrategy',
  sharing: 'deviceShareStrategy',
  inspection: 'inspectionStrategy',
  humanAlarm: 'humanAlarmStrategy',
  dailyQuickLook: 'dailyQuickLook',
  shapeDetection: 'shapeDetection',
  /** The one whose case varies. */
  descriptiveAlert: 'DescriptiveAlert',
  continuousStorage: 'continuousCloudStorage',
  messageFilter: 'messagePushFilter',
} as const

/** A plan. Dates are texts to show; those of AI insight are milliseconds. */
export interface StrategyInfo {
  id?: Id
  strategyName: string
  grade: string
  level: string
  strategyStatus: string
  strategyType?: string
  renewFlag: boolean
  freeFlag: boolean
  /** Seconds. Without it there is no plan in use, whatever else the record says. */
  serviceTime?: number
  startTime?: string | number
  endTime?: string | number
  remaindDays?: number
  allowDeviceNum: number
  bindDeviceNum: number
  /** Places taken, where lenses count singly. */
  virtualCamera?: number
  /** The order that bought it, and the one under which the AI insight plug-in knows it. */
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
  /** Cameras in one; 1 for most. */
  multiViewNum: number
  devPaasFlag: boolean
  supportCloudAOR: boolean
  supportAiInsight: boolean
  [field: string]: unknown
}

/** A camera's plans and what it may have. */
export interface DeviceStrategyStatus {
  deviceInfo: StatusDevice
  /** using, soonExpired, expired or notExist. */
  strategyStatus: string
  /** The first one is shown. */
  strategyList: StrategyInfo[]
  /** existNotUsed, using or expired. */
  freeStrategyStatus: string
  firstPeriodFree: boolean
  /** It runs on a SIM card, whose data a plan uses up. */
  fourBall: boolean
  unlimitedFlowFlag: boolean
  expiredTime: string
  accompanyDays: number
  extraRights: string[]
  collectRights: string[]
  DescriptiveAlert: boolean
  humanAlarmStrategy: boolean
  inspectionStrategy: boolean
  /** Missing: the camera has no such filter. */
  messagePushFilter?: string
  aiInsightInfo?: {strategyStatus: string; strategyInfo: StrategyInfo}
  popRemind: boolean
}
