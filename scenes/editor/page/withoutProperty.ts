import {sameId} from '@app/runtime/read/sameId'
import {getValidKeys} from '../../common/device/properties'
import type {ActionItem, Properties} from '../../core/types'

/** Settings that mean nothing without another one. */
const companions: Record<string, string> = {recordVideo: 'viewAngle', '200600': 'viewAngle', show: 'command'}

function without(properties: Properties, key: string): Properties {
  const {[key]: _, [companions[key] ?? key]: __, ...rest} = properties
  return rest
}

/** An action without one of its settings: of the device, or of one of its channels. Nothing once none is left. */
export function withoutProperty(action: ActionItem, key: string, channelId?: string): ActionItem[] {
  if (action.entityType !== 'DEVICE') return [action]
  const channels = action.channelProperties ?? []
  const properties = channelId === undefined ? without(action.properties, key) : action.properties
  const channelProperties =
    channelId === undefined
      ? channels
      : channels
          .map(channel =>
            sameId(channel.channelId, channelId) ? {...channel, properties: without(channel.properties, key)} : channel,
          )
          .filter(channel => getValidKeys(channel.properties).length > 0)
  if (!getValidKeys(properties).length && !channelProperties.length) return []
  return [{...action, properties, ...(action.channelProperties && {channelProperties})}]
}
