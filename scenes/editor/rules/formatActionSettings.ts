import {isSameId} from '@app/runtime/parse/isSameId'
import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {formatActionSetting} from '../../common/device/formatActionSetting'
import {getExteriorObj, sortMixAction} from '../../common/device/properties'
import type {DeviceAction, ExteriorItem, Properties} from '../../core/types'

export interface ActionSettingLine {
  key: string
  text: string
  image?: RemoteImageSource | undefined
  channelId?: string
  channelName?: string | undefined
}

/** Returns one line per setting of a device action: first the device's own settings, then those of its channels. */
export const formatActionSettings = ({
  properties,
  exterior,
  channelProperties = [],
  channelExterior = [],
}: DeviceAction) => [
  ...lines(properties, exterior),
  ...channelProperties.flatMap(({channelId, properties}): ActionSettingLine[] => {
    const channel = channelExterior.find(one => isSameId(one.channelId, channelId))
    return lines(properties, channel?.exterior).map(line => ({
      ...line,
      channelId,
      channelName: channel?.channelName,
    }))
  }),
]

function lines(properties: Properties, exterior?: ExteriorItem[]): ActionSettingLine[] {
  const described = getExteriorObj(exterior)
  return sortMixAction(properties, exterior).map(key => ({
    key,
    ...formatActionSetting({key, value: properties[key], exterior: described[key]}),
  }))
}
