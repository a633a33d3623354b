import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {formatActionSetting} from '../../common/device/formatActionSetting'
import {type ActionSetting, getActionSettings} from '../../common/device/properties'
import type {DeviceAction} from '../../core/types'

export interface ActionSettingLine extends Pick<ActionSetting, 'key' | 'channelId' | 'channelName'> {
  text: string
  image?: RemoteImageSource | undefined
}

/** Returns one line per setting of a device action: first the device's own settings, then those of its channels. */
export const formatActionSettings = (action: DeviceAction): ActionSettingLine[] =>
  getActionSettings(action).map(setting => {
    const {key, channelId, channelName} = setting
    return {key, channelId, channelName, ...formatActionSetting(setting)}
  })
