import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {formatActionSetting} from '../common/device/formatActionSetting'
import {getActionCode} from '../common/device/getActionCode'
import {getExteriorObj, getValidKeys} from '../common/device/properties'
import {isValidShowType} from '../common/device/showType'
import {getImageSource} from '../core/images'
import type {RunAction, RunCommand} from './runLog'

export interface LogLine {
  text: string
  image?: RemoteImageSource | undefined
}

/** Icons that the log shows for some settings instead of those from `actionMap`. */
const effectIcons: Record<string, string> = {
  DND_on: 'smart_icon_enable',
  DND_off: 'smart_icon_disable',
  automationEnable_0: 'smart_icon_disable',
}

/** Returns the lines that describe a command: the server's own text, or else one line per setting. */
export function formatCommand({entityType, exterior}: RunAction, command: RunCommand): LogLine[] {
  if (command.actionName) return [{text: command.actionName, image: getImageSource(command.icon)}]
  const properties = entityType === 'SCENE' ? {menualEnable: '1'} : (command.properties ?? {})
  const shown = getExteriorObj(exterior)
  return getValidKeys(properties).map(key => {
    const value = properties[key as keyof typeof properties]
    const described = isValidShowType(shown[key]?.showType) ? shown[key] : undefined
    const line = formatActionSetting({key, value, exterior: described})
    // `actionMap` lacks this setting, so use the device's own description, whatever its `showType`.
    if (!line.text) return formatActionSetting({key, value, exterior: shown[key]})
    const image = described ? undefined : effectIcons[getActionCode(key, value)]
    return image ? {...line, image: getImageSource(image)} : line
  })
}
