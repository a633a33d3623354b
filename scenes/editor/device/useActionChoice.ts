import {Toast} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {useReducer, useState} from 'react'
import {mediaLinkageVideo} from '../../core/bridge'
import {handBackAction} from '../../core/handBack'
import type {DeviceActionParams, SceneNavigation} from '../../core/routes'
import type {DeviceAction} from '../../core/types'
import {parseRangeValue} from '../rules/parseRangeValue'
import {buildChannelExterior, buildDeviceExterior} from './buildDeviceExterior'
import {changeActions, hasRecordingAction, recordingKeys} from './chosenActions'
import type {DeviceActions} from './fetchDeviceActions'
import {isOverRecordingLimit} from './isOverRecordingLimit'
import {toDeviceEntity} from './toDeviceEntity'

/** Holds the actions chosen for a device, and returns them to the editor on confirm. */
export function useActionChoice(navigation: SceneNavigation, params: DeviceActionParams) {
  const {deviceInfo, properties = {}, channelProperties = [], smartType} = params
  // The editor passes the scene's ID as `sceneId` for an existing action, and as `id` for a new one.
  const {id, sceneId = id} = params
  const {deviceId, productId, apId} = deviceInfo
  const channelId = deviceInfo.channelId || '0'
  const [chosen, change] = useReducer(changeActions, {properties, channelProperties})
  const [notTurnPtz, setNotTurnPtz] = useState(deviceInfo.notTurnPtz ?? true)
  const [isChecking, setChecking] = useState(false)

  async function chooseAngle(key: string) {
    const {viewAngle = ''} = chosen.properties
    const request = {
      pid: productId,
      did: deviceId,
      cid: channelId,
      apid: apId ?? '',
      linkageType: 0,
      viewAngle: hasAngle(viewAngle) ? viewAngle : '',
    }
    // The host rejects the call if the user goes back without choosing an angle, which isn't an error.
    const response = await mediaLinkageVideo(request).catch(() => undefined)
    if (!response?.result) return
    change({type: 'set', values: {[key]: 'on', viewAngle: response.result}})
    setNotTurnPtz(false)
  }

  async function confirm({items, channels, supportSmartTrack, hasPreset, camera}: DeviceActions) {
    // The limit isn't checked for recording that is chosen only for a channel.
    const isRecording = recordingKeys.some(key => chosen.properties[key] === 'on')
    if (isRecording) {
      setChecking(true)
      const isOver = await isOverRecordingLimit({channelId, deviceId, productId}, {sceneId, smartType})
      setChecking(false)
      if (isOver) return Toast.info(t('device_setting_associated_recording_cameras_limit'))
    }
    // The user may have gone back during the check.
    if (!navigation.isFocused()) return
    const action: DeviceAction = {
      ...toDeviceEntity(deviceInfo),
      channel: channelId,
      properties: chosen.properties,
      exterior: buildDeviceExterior(items, chosen.properties, deviceInfo.exterior),
      channelProperties: [...chosen.channelProperties],
      channelExterior: buildChannelExterior(channels, chosen, deviceInfo.channelExterior),
      hasPreset,
      ...camera,
      notTurnPtz,
      enableSmartTrack: supportSmartTrack && hasRecordingAction(chosen),
    }
    await handBackAction(navigation, 'selectDeviceAction', action, deviceInfo)
  }

  return {chosen, change, chooseAngle, isChecking, confirm}
}

/** Whether a stored viewing angle is valid JSON with at least one field. */
const hasAngle = (viewAngle: string | number): boolean => Object.keys(parseRangeValue(viewAngle)).length > 0
