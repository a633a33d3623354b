import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {parseString} from '@app/runtime/parse/fields'
import {canBuyFor} from '../../common/devices/canBuyFor'
import {isCloudPlanActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'
import {formatPlanName} from './formatPlanName'

/** Returns what a camera's row in the hub shows. It is disabled if no plan can be bought for the camera. */
export function getHubDeviceState(device: Device): {disabled: boolean; status: string | undefined; renews: boolean} {
  const {strategyStatus, aiInsightStrategyStatus, unlimitedFlowFlag, grade, level} = device
  const plans = [
    isCloudPlanActive(strategyStatus) && formatPlanName(parseString(grade || level || 'basic')),
    // In this list, AI insight has the same status values as cloud plans, so `isCloudPlanActive` fits both.
    isCloudPlanActive(aiInsightStrategyStatus) && t('common_service_name_qz_insight'),
  ].filter(Boolean)
  const reason = unlimitedFlowFlag ? t('service_camera_selection_blocked_unlimited_data') : undefined
  return {
    disabled: !canBuyFor(device),
    renews: Boolean(device.renewFlag || device.currentRenewFlag),
    status: plans.length > 0 ? t('service.status.in') + getPunctuation().blank + plans.join('  | ') : reason,
  }
}
