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

export function getChosenProperties({properties, channelProperties}: ChosenActions, channelId?: string): Properties {
  if (channelId === undefined) return properties
  const channel = channelProperties.find(one => isSameId(one.channelId, channelId))
  return channel?.properties ?? {}
}

export function changeActions(chosen: ChosenActions, change: ActionChange): ChosenActions {
  const {channelId} = change
  const properties = applyChange(getChosenProperties(chosen, channelId), change)
  if (channelId === undefined) return {...chosen, properties}

  const otherChannels = chosen.channelProperties.filter(channel => !isSameId(channel.channelId, channelId))
  const hasActionsLeft = Object.keys(properties).length > 0
  if (!hasActionsLeft) return {...chosen, channelProperties: otherChannels}
  const channelProperties = [...otherChannels, {channelId, properties}].sort(compareChannelIds)
  return {...chosen, channelProperties}
}

function applyChange(properties: Properties, change: ActionChange): Properties {
  if (change.type === 'set') return {...properties, ...change.values}
  const remaining = Object.entries(properties).filter(([key]) => !change.keys.includes(key))
  return Object.fromEntries(remaining)
}

/** Compares channel IDs as strings, so "10" comes before "2". */
const compareChannelIds = (a: ChannelProperties, b: ChannelProperties): number =>
  String(a.channelId) < String(b.channelId) ? -1 : 1

export const hasActions = (chosen: ChosenActions): boolean =>
  getAllProperties(chosen).some(properties => getValidKeys(properties).length > 0)

/** Codes of the actions that make a camera record. Some cameras use the second one instead of the first. */
export const recordingKeys = ['recordVideo', '200600']

export const hasRecordingAction = (chosen: ChosenActions): boolean =>
  getAllProperties(chosen).some(properties => recordingKeys.some(key => key in properties))

/** Returns the properties of the device itself and of each channel. */
const getAllProperties = ({properties, channelProperties}: ChosenActions): Properties[] => [
  properties,
  ...channelProperties.map(channel => channel.properties),
]
