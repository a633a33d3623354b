import {isSameId} from '@app/runtime/parse/isSameId'
import {getValidKeys} from '../../common/device/properties'
import type {ChannelProperties, Properties} from '../../core/types'

/** Actions chosen for a device and for each of its channels. */
export interface ChosenActions {
  properties: Properties
  channelProperties: readonly ChannelProperties[]
}

/** Change to the chosen actions. Without a `channelId`, it applies to the device itself. */
export type ActionChange = {channelId?: string | undefined} & (
  | {type: 'set'; values: Properties}
  | {type: 'remove'; keys: readonly string[]}
)

export const getChosenProperties = ({properties, channelProperties}: ChosenActions, channelId?: string): Properties =>
  channelId === undefined
    ? properties
    : (channelProperties.find(channel => isSameId(channel.channelId, channelId))?.properties ?? {})

export function changeActions(chosen: ChosenActions, change: ActionChange): ChosenActions {
  const {channelId} = change
  const before = getChosenProperties(chosen, channelId)
  const properties =
    change.type === 'set'
      ? {...before, ...change.values}
      : Object.fromEntries(Object.entries(before).filter(([key]) => !change.keys.includes(key)))
  if (channelId === undefined) return {...chosen, properties}
  const others = chosen.channelProperties.filter(channel => !isSameId(channel.channelId, channelId))
  const isLeft = Object.keys(properties).length > 0
  return {...chosen, channelProperties: isLeft ? [...others, {channelId, properties}].sort(byChannel) : others}
}

/** Sorts channels by ID. IDs are compared as strings, so "10" comes before "2". */
const byChannel = (a: ChannelProperties, b: ChannelProperties) => (String(a.channelId) < String(b.channelId) ? -1 : 1)

export const hasActions = ({properties, channelProperties}: ChosenActions): boolean =>
  [properties, ...channelProperties.map(channel => channel.properties)].some(one => getValidKeys(one).length > 0)

/** Codes of the actions that make a camera record. */
export const recordingKeys = ['recordVideo', '200600']

export const hasRecordingAction = ({properties, channelProperties}: ChosenActions): boolean =>
  [properties, ...channelProperties.map(channel => channel.properties)].some(one =>
    recordingKeys.some(key => key in one),
  )
