import {t} from '@app/runtime/i18n/t'
import type {Device} from '../../core/types'

interface PlanLimits {
  allowDeviceNum: number
  /** Whether the plan came from a gift card that only works with the platform's own cameras. */
  isVipCard: boolean
}

/** Returns whether a camera can be selected for a plan, and the status text for its row. */
export function getBindingStatus(
  {_binded, unlimitedFlowFlag, devPaasFlag, renewFlag, deviceSupport, strategyFlag, channels = []}: Device,
  {allowDeviceNum, isVipCard}: PlanLimits,
): {disabled: boolean; text?: string} {
  // The plan's own cameras can always be deselected, even if the plan covers only one of several lenses.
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

/** Moves cameras that can't be selected to the end. Those with unlimited mobile data keep their place. */
export function sortForBinding(cameras: Device[], limits: PlanLimits): Device[] {
  const canBind = (camera: Device) => !getBindingStatus({...camera, unlimitedFlowFlag: false}, limits).disabled
  return [...cameras.filter(canBind), ...cameras.filter(camera => !canBind(camera))]
}
