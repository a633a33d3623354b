import {t} from '@app/runtime/i18n/t'
import {text} from '@app/runtime/read/fields'
import type {Device} from '../../core/types'
import {planName} from './planName'

const isActive = (status: unknown) => status === 'using' || status === 'soonExpired'

/** What a camera's row in the hub says of it, and whether the user can buy for it. */
export function hubDevice(device: Device): {disabled: boolean; status?: string; renews: boolean} {
  const {strategyStatus, aiInsightStrategyStatus, isShare, unlimitedFlowFlag, grade, level} = device
  const hasPlan = isActive(strategyStatus)
  const plans = [
    hasPlan && planName(text(grade || level || 'basic')),
    isActive(aiInsightStrategyStatus) && t('common_service_name_qz_insight'),
  ].filter(Boolean)
  return {
    disabled: Boolean(device.disabled || (isShare && hasPlan) || unlimitedFlowFlag),
    renews: Boolean(device.renewFlag || device.currentRenewFlag),
    ...(plans.length > 0 && {status: `${t('service.status.in')} ${plans.join('  | ')}`}),
  }
}
