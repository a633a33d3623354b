import {reportError} from '@app/runtime/errors/reportError'
import {readScreenFamily} from '../../core/screenFamily'
import {getDeviceAutomationLinkageLimit} from '../../core/services/sceneServices'
import {toSmartTypeCode} from '../../core/toSmartTypeCode'
import type {DeviceRecord, Id, SmartType} from '../../core/types'

type Camera = Pick<DeviceRecord, 'channelId' | 'deviceId' | 'productId'>

/**
 * Whether a camera has reached the maximum number of scenes that may record with it. Returns false if the request
 * fails, as the server may still reject the scene when it is saved.
 */
export async function isOverRecordingLimit(
  camera: Camera,
  {sceneId, smartType}: {sceneId?: Id | undefined; smartType?: SmartType | undefined},
): Promise<boolean> {
  try {
    const response = await getDeviceAutomationLinkageLimit({
      deviceList: [camera],
      ...(sceneId !== undefined && {sceneId}),
      type: toSmartTypeCode(smartType),
      familyId: readScreenFamily().familyId,
    })
    return response?.deviceList?.[0]?.outLimit === true
  } catch (failure) {
    reportError(failure)
    return false
  }
}
