import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {formatActionSetting} from '../common/device/formatActionSetting'
import {getActionCode} from '../common/device/getActionCode'
import {getExteriorObj, getValidKeys} from '../common/device/properties'
import {isValidShowType} from '../common/device/showType'
import {getImageSource} from '../core/images'
import type {ExteriorItem, Properties} from '../core/types'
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

/** The only setting of an action that runs a manual scene, which the server leaves out. */
const RUN_SCENE: Properties = {menualEnable: '1'}

/** Returns the lines that describe a command: the server's own text, or else one line per setting. */
export function formatCommand({entityType, exterior}: RunAction, command: RunCommand): LogLine[] {
  if (command.actionName) return [{text: command.actionName, image: getImageSource(command.icon)}]
  const properties = entityType === 'SCENE' ? RUN_SCENE : (command.properties ?? {})
  const descriptions = getExteriorObj(exterior)
  return getValidKeys(properties).map(key => formatSetting(key, properties[key], descriptions[key]))
}

function formatSetting(key: string, value: unknown, description: ExteriorItem | undefined): LogLine {
  if (isValidShowType(description?.showType)) return formatActionSetting({key, value, exterior: description})
  const line = formatActionSetting({key, value})
  // `actionMap` lacks this setting, so use the device's own description, whatever its `showType`.
  if (!line.text) return formatActionSetting({key, value, exterior: description})
  const effectIcon = effectIcons[getActionCode(key, value)]
  return effectIcon ? {...line, image: getImageSource(effectIcon)} : line
}
