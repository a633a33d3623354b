import {isSameId} from '@app/runtime/parse/isSameId'
import {getValidKeys} from '../../common/device/properties'
import type {ActionItem, Properties} from '../../core/types'

/** Maps a setting to another one that is meaningless without it, so that both are removed together. */
const dependentSettings: Record<string, string> = {recordVideo: 'viewAngle', '200600': 'viewAngle', show: 'command'}

function omitProperty(properties: Properties, key: string): Properties {
  const {[key]: _, [dependentSettings[key] ?? key]: __, ...rest} = properties
  return rest
}

/**
 * Removes one setting from an action, either of the device or of one of its channels. Returns an empty array if no
 * setting is left.
 */
export function withoutProperty(action: ActionItem, key: string, channelId?: string): ActionItem[] {
  if (action.entityType !== 'DEVICE') return [action]
  const channels = action.channelProperties ?? []
  const properties = channelId === undefined ? omitProperty(action.properties, key) : action.properties
  const channelProperties =
    channelId === undefined
      ? channels
      : channels
          .map(channel =>
            isSameId(channel.channelId, channelId)
              ? {...channel, properties: omitProperty(channel.properties, key)}
              : channel,
          )
          .filter(channel => getValidKeys(channel.properties).length > 0)
  if (!getValidKeys(properties).length && !channelProperties.length) return []
  return [{...action, properties, ...(action.channelProperties && {channelProperties})}]
}
