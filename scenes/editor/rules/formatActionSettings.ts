import {isSameId} from '@app/runtime/parse/isSameId'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {formatActionSetting} from '../../common/device/formatActionSetting'
import {getExteriorObj, sortMixAction} from '../../common/device/properties'
import type {ChannelExterior, ChannelProperties, DeviceAction, ExteriorItem, Properties} from '../../core/types'

export interface ActionSettingLine {
  key: string
  text: string
  image?: RemoteImageSource | undefined
  channelId?: string
  channelName?: string | undefined
}

/** Returns one line per setting of a device action: first the device's own settings, then those of its channels. */
export function formatActionSettings(action: DeviceAction): ActionSettingLine[] {
  const {properties, exterior, channelProperties = [], channelExterior = []} = action
  const deviceLines = formatLines(properties, exterior)
  const channelLines = channelProperties.flatMap(channel => formatChannelLines(channel, channelExterior))
  return [...deviceLines, ...channelLines]
}

function formatChannelLines(
  {channelId, properties}: ChannelProperties,
  channelExterior: readonly ChannelExterior[],
): ActionSettingLine[] {
  const channel = channelExterior.find(one => isSameId(one.channelId, channelId))
  const lines = formatLines(properties, channel?.exterior)
  return lines.map(line => ({...line, channelId, channelName: channel?.channelName}))
}

function formatLines(properties: Properties, exterior?: ExteriorItem[]): ActionSettingLine[] {
  const exteriorByKey = getExteriorObj(exterior)
  return sortMixAction(properties, exterior).map(key => {
    const {text, image} = formatActionSetting({key, value: properties[key], exterior: exteriorByKey[key]})
    return {key, text, image}
  })
}
