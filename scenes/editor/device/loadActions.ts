import {isMainland} from '@app/runtime/edition/edition'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {readApp} from '../../core/appModel'
import {sceneModuleConfig} from '../../core/config'
import {getDeviceAction} from '../../core/services/sceneServices'
import type {Capability, DeviceRecord} from '../../core/types'
import {type Capabilities, readCapabilities} from '../rules/capabilities'

export interface DeviceActions extends Capabilities {
  /** The camera can turn to a stored view when it records. */
  hasPreset: boolean
  supportSmartTrack: boolean
  /** Goes along with the action as the device reports it. */
  camera: {ptzChn?: unknown; multiView?: unknown}
}

/** The server doesn't offer it: whether the device sends notifications. */
const pushRemind = {action: 'pushRemind', enumeration: ['on', 'off'], showType: -1, sortWeight: 0}

/** What an agent may have a device do: privacy and arming. */
const agentKeys = ['13100', 'closeCamera', 'cmd-CloudArmed']

/** What a device and its channels can be told to do. */
export async function loadActions(device: DeviceRecord, forAgent: boolean): Promise<DeviceActions> {
  const {deviceId, productId, apId} = device
  const reply = await getDeviceAction({uuid: readApp().uuid, deviceId, productId, apId})
  const {item, channelList, hasPreset, supportSmartTrack, ptzChn, multiView} = reply ?? {}
  const isPlainCamera = !productId && !apId && !isMainland()
  const {items, channels} = readCapabilities(
    {item: isPlainCamera ? [pushRemind, ...recordsOf(item)] : item, channelList},
    'action',
  )
  const allowed = (list: Capability[]) => (forAgent ? list.filter(({key}) => agentKeys.includes(key)) : list)
  const turns = Boolean(productId) || sceneModuleConfig.smart_action_paas_ptz_linkage !== 'N'
  return {
    items: allowed(items).sort(byWeight),
    channels: channels
      .map(channel => ({...channel, items: allowed(channel.items)}))
      .filter(channel => channel.items.length > 0),
    hasPreset: turns && Boolean(hasPreset),
    supportSmartTrack: supportSmartTrack === true,
    camera: {...(ptzChn !== undefined && {ptzChn}), ...(multiView !== undefined && {multiView})},
  }
}

const byWeight = (a: Capability, b: Capability) => a.sortWeight - b.sortWeight || (a.key < b.key ? -1 : 1)
