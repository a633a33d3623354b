import {isSameId} from '@app/runtime/parse/isSameId'
import {getValidKeys} from '../../common/device/properties'
import type {ActionItem, DeviceAction, Properties} from '../../core/types'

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

/** Settings that are meaningless without another one, by that one's key. */
const dependentSettings: Record<string, string> = {
  recordVideo: 'viewAngle',
  // Some cameras use this code instead of "recordVideo".
  '200600': 'viewAngle',
  show: 'command',
}

function omitSetting(properties: Properties, key: string): Properties {
  const removedKeys = [key, dependentSettings[key]]
  return Object.fromEntries(Object.entries(properties).filter(([name]) => !removedKeys.includes(name)))
}
