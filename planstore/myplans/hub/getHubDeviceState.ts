import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {parseString} from '@app/runtime/parse/fields'
import {canBuyFor} from '../../common/devices/canBuyFor'
import {isCloudPlanActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'
import {formatPlanName} from './formatPlanName'

interface HubDeviceState {
  /** Whether no plan can be bought for the camera. */
  disabled: boolean
  /** Names of the camera's active plans, or else the reason why it can't have one. */
  status: string | undefined
  renews: boolean
}

/** Returns what a camera's row in the hub shows. */
export const getHubDeviceState = (device: Device): HubDeviceState => ({
  disabled: !canBuyFor(device),
  status: formatStatus(device),
  renews: Boolean(device.renewFlag || device.currentRenewFlag),
})

function formatStatus({strategyStatus, aiInsightStrategyStatus, unlimitedFlowFlag, grade, level}: Device) {
  const planNames: string[] = []
  if (isCloudPlanActive(strategyStatus)) planNames.push(formatPlanName(parseString(grade || level || 'basic')))
  // In this list, AI insight has the same status values as cloud plans, so `isCloudPlanActive` fits both.
  if (isCloudPlanActive(aiInsightStrategyStatus)) planNames.push(t('common_service_name_qz_insight'))

  if (planNames.length > 0) return t('service.status.in') + getPunctuation().blank + planNames.join('  | ')
  return unlimitedFlowFlag ? t('service_camera_selection_blocked_unlimited_data') : undefined
}
