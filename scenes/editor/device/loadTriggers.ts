import {readApp} from '../../core/appModel'
import {getDeviceTrigger} from '../../core/services/sceneServices'
import type {DeviceRecord} from '../../core/types'
import {type Capabilities, readCapabilities} from '../rules/capabilities'

/**
 * Fetches the events that a device can report. The request names the app's language, in which events without a title of
 * their own are returned.
 */
export async function loadTriggers({deviceId, productId, apId, channelId}: DeviceRecord): Promise<Capabilities> {
  const {language, appId, uuid} = readApp()
  const reply = await getDeviceTrigger({language, appId, uuid, deviceId, productId, apId, channelId})
  return readCapabilities(reply, 'trigger')
}
