import {isMainland} from '@app/runtime/edition/edition'
import {toRecords} from '@app/runtime/parse/toRecords'
import {ShowType} from '../../common/device/showType'
import {readApp} from '../../core/appModel'
import {sceneModuleConfig} from '../../core/config'
import {getDeviceAction} from '../../core/services/sceneServices'
import type {Capability, DeviceRecord} from '../../core/types'
import {type Capabilities, parseCapabilities} from '../rules/capabilities'

export interface DeviceActions extends Capabilities {
  /** Whether the camera can turn to a saved position when it records. */
  hasPreset: boolean
  supportSmartTrack: boolean
  /** Camera data from the device, saved unchanged with the action. */
  camera: {ptzChn?: unknown; multiView?: unknown}
}

/**
 * Action that turns the device's notifications on or off. The server doesn't list it, so the app adds it in the
 * international edition, for devices with neither a product ID nor a hub.
 */
const pushRemind = {action: 'pushRemind', enumeration: ['on', 'off'], showType: ShowType.Values, sortWeight: 0}

/** Codes of the actions that can be added to the agent's scenes: privacy mode and arming. */
const agentKeys = ['13100', 'closeCamera', 'cmd-CloudArmed']

/** Fetches the actions that a device and its channels support. */
export async function fetchDeviceActions(device: DeviceRecord, forAgent: boolean): Promise<DeviceActions> {
  const {deviceId, productId, apId} = device
  const response = await getDeviceAction({uuid: readApp().uuid, deviceId, productId, apId})
  const {item, channelList, hasPreset, supportSmartTrack, ptzChn, multiView} = response ?? {}
  const hasPushRemind = !productId && !apId && !isMainland()
  const ownActions = hasPushRemind ? [pushRemind, ...toRecords(item)] : item
  const {items, channels} = parseCapabilities({item: ownActions, channelList}, 'action')

  const filterOffered = (actions: Capability[]) =>
    forAgent ? actions.filter(({key}) => agentKeys.includes(key)) : actions
  const offeredChannels = channels.map(channel => ({...channel, items: filterOffered(channel.items)}))
  const supportsPresets = Boolean(productId) || sceneModuleConfig.smart_action_paas_ptz_linkage !== 'N'
  return {
    items: filterOffered(items).sort(compareWeights),
    channels: offeredChannels.filter(channel => channel.items.length > 0),
    hasPreset: supportsPresets && Boolean(hasPreset),
    supportSmartTrack: supportSmartTrack === true,
    // Leave out missing fields, so that an edited action keeps its own.
    camera: {...(ptzChn !== undefined && {ptzChn}), ...(multiView !== undefined && {multiView})},
  }
}

/** Compares actions by `sortWeight`, and those with the same weight by key. */
function compareWeights(a: Capability, b: Capability): number {
  if (a.sortWeight !== b.sortWeight) return a.sortWeight - b.sortWeight
  return a.key < b.key ? -1 : 1
}
