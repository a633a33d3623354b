import {readPayload} from '@app/runtime/bridge/hostEvents'
import {readApp} from '../../core/appModel'

/** The device that the page was opened for: the opener gives it as a record or as its JSON text. */
export function launchedDevice() {
  const {apId = '', deviceId = '', productId = ''} = readPayload(readApp().deviceInfo) as Record<string, string>
  return {apId, deviceId, productId}
}
