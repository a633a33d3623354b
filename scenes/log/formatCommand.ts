import type {RemoteImageSource} from '@app/runtime/remoteImages'
import {formatActionSetting} from '../common/device/formatActionSetting'
import {getActionCode} from '../common/device/getActionCode'
import {getExteriorObj, getValidKeys, runSceneProperties} from '../common/device/properties'
import {isValidShowType} from '../common/device/showType'
import {getImageSource} from '../core/images'
import type {ExteriorItem} from '../core/types'
import type {RunAction, RunCommand} from './runLog'

export interface LogLine {
  text: string
  image?: RemoteImageSource | undefined
  /** Name of the device's channel. Only shown with the server's own text. */
  channelName?: string | undefined
}

/** Icons that the log shows for some settings instead of those from `actionMap`. */
const effectIcons: Record<string, string> = {
  DND_on: 'smart_icon_enable',
  DND_off: 'smart_icon_disable',
  automationEnable_0: 'smart_icon_disable',
}

/** Returns the lines that describe a command: the server's own text, or else one line per setting. */
export function formatCommand({entityType, exterior}: RunAction, command: RunCommand): LogLine[] {
  const {actionName, icon, channelName} = command
  if (actionName) return [{text: actionName, image: getImageSource(icon), channelName}]
  const properties = entityType === 'SCENE' ? runSceneProperties : (command.properties ?? {})
  const descriptions = getExteriorObj(exterior)
  return getValidKeys(properties).map(key => formatSetting(key, properties[key], descriptions[key]))
}

/**
 * Describes a setting with the text and icon from `actionMap`, or with the device's own if its `showType` asks for them
 * or `actionMap` has no text.
 */
function formatSetting(key: string, value: unknown, description: ExteriorItem | undefined): LogLine {
  const actionMapLine = formatActionSetting({key, value})
  const usesOwnDescription = isValidShowType(description?.showType) || !actionMapLine.text
  if (usesOwnDescription) return formatActionSetting({key, value, exterior: description})
  const effectIcon = effectIcons[getActionCode(key, value)]
  return effectIcon ? {...actionMapLine, image: getImageSource(effectIcon)} : actionMapLine
}
