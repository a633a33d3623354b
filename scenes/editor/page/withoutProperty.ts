import {isSameId} from '@app/runtime/parse/isSameId'
import {getValidKeys} from '../../common/device/properties'
import type {ActionItem, DeviceAction, Properties} from '../../core/types'
import {recordingKeys} from '../device/chosenActions'

/**
 * Removes one setting from an action, either of the device or of one of its channels. Returns an empty array if no
 * setting is left.
 */
export function withoutProperty(action: ActionItem, key: string, channelId?: string): ActionItem[] {
  if (action.entityType !== 'DEVICE') return [action]
  const changed =
    channelId === undefined ? withoutDeviceSetting(action, key) : withoutChannelSetting(action, key, channelId)
  const hasDeviceSettings = getValidKeys(changed.properties).length > 0
  const hasChannelSettings = Boolean(changed.channelProperties?.length)
  return hasDeviceSettings || hasChannelSettings ? [changed] : []
}

const withoutDeviceSetting = (action: DeviceAction, key: string): DeviceAction => ({
  ...action,
  properties: omitSetting(action.properties, key),
})

/** Removes a setting of a channel. A channel is removed with its last setting. */
function withoutChannelSetting(action: DeviceAction, key: string, channelId: string): DeviceAction {
  if (!action.channelProperties) return action
  const channelProperties = action.channelProperties
    .map(channel =>
      isSameId(channel.channelId, channelId) ? {...channel, properties: omitSetting(channel.properties, key)} : channel,
    )
    .filter(channel => getValidKeys(channel.properties).length > 0)
  return {...action, channelProperties}
}

/** Returns the key of the setting that is meaningless without the given one, if any. */
function getDependentKey(key: string): string | undefined {
  if (recordingKeys.includes(key)) return 'viewAngle'
  return key === 'show' ? 'command' : undefined
}

function omitSetting(properties: Properties, key: string): Properties {
  const removedKeys = [key, getDependentKey(key)]
  return Object.fromEntries(Object.entries(properties).filter(([name]) => !removedKeys.includes(name)))
}
