import {readApp} from '../../core/appModel'
import {getDeviceTrigger} from '../../core/services/sceneServices'
import type {DeviceRecord} from '../../core/types'
import {type Capabilities, parseCapabilities} from '../rules/capabilities'

/** Fetches the events that a device can report, with titles in the app's language. */
export async function fetchDeviceTriggers({deviceId, productId, apId, channelId}: DeviceRecord): Promise<Capabilities> {
  const {language, appId, uuid} = readApp()
  const response = await getDeviceTrigger({language, appId, uuid, deviceId, productId, apId, channelId})
  return parseCapabilities(response, 'trigger')
}
