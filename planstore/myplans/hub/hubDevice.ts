import {marks} from '@app/runtime/i18n/marks'
import {t} from '@app/runtime/i18n/t'
import {text} from '@app/runtime/read/fields'
import {vipActive} from '../../core/records/planActive'
import type {Device} from '../../core/types'
import {planName} from './planName'

/** Returns what a camera's row in the hub shows. It is disabled if no plan can be bought for the camera. */
export function hubDevice(device: Device): {disabled: boolean; status: string | undefined; renews: boolean} {
  const {strategyStatus, aiInsightStrategyStatus, isShare, unlimitedFlowFlag, grade, level} = device
  const hasPlan = vipActive(strategyStatus)
  const plans = [
    hasPlan && planName(text(grade || level || 'basic')),
    // In this list, AI insight has the same status values as cloud plans, so `vipActive` fits both.
    vipActive(aiInsightStrategyStatus) && t('common_service_name_qz_insight'),
  ].filter(Boolean)
  const reason = unlimitedFlowFlag ? t('service_camera_selection_blocked_unlimited_data') : undefined
  return {
    disabled: Boolean(device.disabled || (isShare && hasPlan) || unlimitedFlowFlag),
    renews: Boolean(device.renewFlag || device.currentRenewFlag),
    status: plans.length > 0 ? t('service.status.in') + marks().blank + plans.join('  | ') : reason,
  }
}
