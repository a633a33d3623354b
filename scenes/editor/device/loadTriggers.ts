import {readApp} from '../../core/appModel'
import {getDeviceTrigger} from '../../core/services/sceneServices'
import type {DeviceRecord} from '../../core/types'
import {type Capabilities, readCapabilities} from '../rules/capabilities'

/** What a device can report. Rows without a title of their own come in the app's language. */
export async function loadTriggers({deviceId, productId, apId, channelId}: DeviceRecord): Promise<Capabilities> {
  const {language, appId, uuid} = readApp()
  const reply = await getDeviceTrigger({language, appId, uuid, deviceId, productId, apId, channelId})
  return readCapabilities(reply, 'trigger')
}
