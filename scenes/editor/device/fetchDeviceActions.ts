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

/** Action that turns the device's notifications on or off. The server doesn't list it, so the app adds it. */
const pushRemind = {action: 'pushRemind', enumeration: ['on', 'off'], showType: ShowType.Values, sortWeight: 0}

/** Codes of the actions that can be added to the agent's scenes: privacy mode and arming. */
const agentKeys = ['13100', 'closeCamera', 'cmd-CloudArmed']

/** Fetches the actions that a device and its channels support. */
export async function fetchDeviceActions(device: DeviceRecord, forAgent: boolean): Promise<DeviceActions> {
  const {deviceId, productId, apId} = device
  const reply = await getDeviceAction({uuid: readApp().uuid, deviceId, productId, apId})
  const {item, channelList, hasPreset, supportSmartTrack, ptzChn, multiView} = reply ?? {}
  const isPlainCamera = !productId && !apId && !isMainland()
  const {items, channels} = parseCapabilities(
    {item: isPlainCamera ? [pushRemind, ...toRecords(item)] : item, channelList},
    'action',
  )
  const allowed = (list: Capability[]) => (forAgent ? list.filter(({key}) => agentKeys.includes(key)) : list)
  const canTurn = Boolean(productId) || sceneModuleConfig.smart_action_paas_ptz_linkage !== 'N'
  return {
    items: allowed(items).sort(byWeight),
    channels: channels
      .map(channel => ({...channel, items: allowed(channel.items)}))
      .filter(channel => channel.items.length > 0),
    hasPreset: canTurn && Boolean(hasPreset),
    supportSmartTrack: supportSmartTrack === true,
    camera: {...(ptzChn !== undefined && {ptzChn}), ...(multiView !== undefined && {multiView})},
  }
}

const byWeight = (a: Capability, b: Capability) => a.sortWeight - b.sortWeight || (a.key < b.key ? -1 : 1)
