import {sameId} from '@app/runtime/read/sameId'
import type {PictureSource} from '@app/runtime/remotePictures'
import {actionLine} from '../../common/device/actionLine'
import {getExteriorObj, sortMixAction} from '../../common/device/properties'
import type {DeviceAction, ExteriorItem, Properties} from '../../core/types'

export interface DeviceLine {
  key: string
  text: string
  picture?: PictureSource | undefined
  channelId?: string
  channelName?: string | undefined
}

/** Returns one line per setting of a device action: first the device's own settings, then those of its channels. */
export const deviceLines = ({properties, exterior, channelProperties = [], channelExterior = []}: DeviceAction) => [
  ...lines(properties, exterior),
  ...channelProperties.flatMap(({channelId, properties}): DeviceLine[] => {
    const channel = channelExterior.find(one => sameId(one.channelId, channelId))
    return lines(properties, channel?.exterior).map(line => ({
      ...line,
      channelId,
      channelName: channel?.channelName,
    }))
  }),
]

function lines(properties: Properties, exterior?: ExteriorItem[]): DeviceLine[] {
  const described = getExteriorObj(exterior)
  return sortMixAction(properties, exterior).map(key => ({
    key,
    ...actionLine({key, value: properties[key], exterior: described[key]}),
  }))
}
