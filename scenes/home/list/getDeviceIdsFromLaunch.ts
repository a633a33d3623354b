import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {parseHostPayload} from '@app/runtime/bridge/hostEvents'

/**
 * Returns the IDs of the device for which the screen was opened. `deviceInfo` is an object or a JSON string, but links
 * of the AI agent pass the IDs directly.
 */
export function getDeviceIdsFromLaunch(params: BridgeParams) {
  const fields = {...params, ...parseHostPayload(params.deviceInfo)} as Record<string, string>
  const {apId = '', deviceId = '', productId = ''} = fields
  return {apId, deviceId, productId}
}
