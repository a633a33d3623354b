import type {DeviceStrategyStatus} from '../../core/records/types'

export function mergeDeviceRights({extraRights, collectRights, aiInsightInfo: ai}: DeviceStrategyStatus): string[] {
  // The record of an AI insight that has ended still names what it gave.
  const aiRights = ai && ai.strategyStatus !== 'expired' ? ai.strategyInfo.rightList : []
  return [...new Set([...extraRights, ...collectRights, ...aiRights])]
}

/** What a camera's plans give it. */
export interface BenefitFlags {
  storageStrategy: boolean
  localRecordDownload: boolean
  deviceShareStrategy: boolean
  securityReportStrategy: boolean
  dailyQuickLook: boolean
  shapeDetection: boolean
  inspectionStrategy: boolean
  humanAlarmStrategy: boolean
  DescriptiveAlert: boolean
}

/** Rights are told exactly, except descriptive alerts, which also need a camera that can carry them. */
export function benefitFlags(status: DeviceStrategyStatus): BenefitFlags {
  const rights = mergeDeviceRights(status)
  const has = (right: string) => rights.includes(right)
  const hasAlerts = status.DescriptiveAlert || rights.some(right => right.toLowerCase() === 'descriptivealert')
  return {
    storageStrategy: has('storageStrategy'),
    localRecordDownload: has('localRecordDownload'),
    deviceShareStrategy: has('deviceShareStrategy'),
    securityReportStrategy: has('securityReportStrategy'),
    dailyQuickLook: has('dailyQuickLook'),
    shapeDetection: has('shapeDetection'),
    inspectionStrategy: status.inspectionStrategy || has('inspectionStrategy'),
    humanAlarmStrategy: status.humanAlarmStrategy || has('humanAlarmStrategy'),
    DescriptiveAlert: status.deviceInfo.supportAiInsight && hasAlerts,
  }
}
