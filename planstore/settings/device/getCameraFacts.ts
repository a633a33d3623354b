import {session} from '@app/runtime/session'
import type {DeviceStrategyStatus} from '../../core/records/types'

export interface CameraFacts {
  /** Whether the camera connects through a SIM card. */
  usesMobileData: boolean
  /** Fields that describe the camera in analytics events of the alert filter. */
  trackingFields: {v_service_level?: unknown; v_is_sharingdevice: string; v_service_multicamera: string}
}

/** Returns what the settings need to know about a camera besides its switches. */
export function getCameraFacts({fourBall, deviceInfo, strategyList}: DeviceStrategyStatus): CameraFacts {
  const isSharedCamera = String(deviceInfo.deviceOwnerId) !== String(session.userId)
  const hasSeveralLenses = deviceInfo.multiViewNum >= 2
  return {
    usesMobileData: fourBall,
    trackingFields: {
      v_service_level: strategyList[0]?.grade,
      v_is_sharingdevice: String(isSharedCamera),
      v_service_multicamera: String(hasSeveralLenses),
    },
  }
}
