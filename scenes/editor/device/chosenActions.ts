import {sameId} from '@app/runtime/read/sameId'
import {getValidKeys} from '../../common/device/properties'
import type {ChannelProperties, Properties} from '../../core/types'

/** What a device, and each of its channels, is to do. */
export interface ChosenActions {
  properties: Properties
  channelProperties: readonly ChannelProperties[]
}

/** Without a channel it is about the device itself. */
export type ActionChange = {channelId?: string | undefined} & (
  | {type: 'set'; values: Properties}
  | {type: 'remove'; keys: readonly string[]}
)

export const propertiesOf = ({properties, channelProperties}: ChosenActions, channelId?: string): Properties =>
  channelId === undefined
    ? properties
    : (channelProperties.find(channel => sameId(channel.channelId, channelId))?.properties ?? {})

export function changeActions(chosen: ChosenActions, change: ActionChange): ChosenActions {
  const {channelId} = change
  const before = propertiesOf(chosen, channelId)
  const properties =
    change.type === 'set'
      ? {...before, ...change.values}
      : Object.fromEntries(Object.entries(before).filter(([key]) => !change.keys.includes(key)))
  if (channelId === undefined) return {...chosen, properties}
  const others = chosen.channelProperties.filter(channel => !sameId(channel.channelId, channelId))
  const isLeft = Object.keys(properties).length > 0
  return {...chosen, channelProperties: isLeft ? [...others, {channelId, properties}].sort(byChannel) : others}
}

/** Ids are texts: "10" goes before "2". */
const byChannel = (a: ChannelProperties, b: ChannelProperties) => (String(a.channelId) < String(b.channelId) ? -1 : 1)

export const hasActions = ({properties, channelProperties}: ChosenActions): boolean =>
  [properties, ...channelProperties.map(channel => channel.properties)].some(one => getValidKeys(one).length > 0)

/** Codes of the actions with which a camera records. */
export const recordingKeys = ['recordVideo', '200600']

export const recordsInAnyWay = ({properties, channelProperties}: ChosenActions): boolean =>
  [properties, ...channelProperties.map(channel => channel.properties)].some(one =>
    recordingKeys.some(key => key in one),
  )
