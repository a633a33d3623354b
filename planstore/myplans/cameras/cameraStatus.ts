import {t} from '@app/runtime/i18n/t'
import type {Device} from '../../core/types'

interface PlanPlaces {
  allowDeviceNum: number
  /** The plan came with a card that only the platform's own cameras can use. */
  isVipCard: boolean
}

/** Whether a camera can be chosen for a plan, and what its row says about that. */
export function cameraStatus(
  {_binded, unlimitedFlowFlag, devPaasFlag, renewFlag, deviceSupport, strategyFlag, channels = []}: Device,
  {allowDeviceNum, isVipCard}: PlanPlaces,
): {disabled: boolean; text?: string} {
  // What the plan has can always be taken out, also a single lens of several.
  if (_binded) return {disabled: false}
  const lenses = channels.length
  if (unlimitedFlowFlag) return {disabled: true, text: t('service_camera_selection_blocked_unlimited_data')}
  if (isVipCard && !devPaasFlag) return {disabled: true, text: t('service.support.devices')}
  if (renewFlag) return {disabled: true, text: t('common.status.usingRenew')}
  if (lenses > allowDeviceNum) {
    const counts = {param0: lenses, param1: lenses}
    return {disabled: true, text: t('service_voucher_one_camera_available_toast', counts)}
  }
  if (deviceSupport === false) return {disabled: true, text: t('device_selected_service_package')}
  return strategyFlag ? {disabled: false, text: t('service.activated.tip')} : {disabled: false}
}
