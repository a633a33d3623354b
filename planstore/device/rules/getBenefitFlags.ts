import {includesDescriptiveAlerts} from '../../core/records/includesDescriptiveAlerts'
import type {DeviceStrategyStatus} from '../../core/records/types'

export function mergeDeviceRights({extraRights, collectRights, aiInsightInfo: ai}: DeviceStrategyStatus): string[] {
  // Ignore an expired AI insight plan, which still lists its benefits.
  const aiRights = ai && ai.strategyStatus !== 'expired' ? ai.strategyInfo.rightList : []
  return [...new Set([...extraRights, ...collectRights, ...aiRights])]
}

/** Benefits that a camera gets from its plans. */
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

/**
 * Determines which benefits a camera gets. The server's keys must match exactly, except for descriptive alerts, whose
 * key varies in case. These also require a camera that supports them.
 */
export function getBenefitFlags(status: DeviceStrategyStatus): BenefitFlags {
  const rights = mergeDeviceRights(status)
  const has = (right: string) => rights.includes(right)
  const hasAlerts = status.DescriptiveAlert || includesDescriptiveAlerts(rights)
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
