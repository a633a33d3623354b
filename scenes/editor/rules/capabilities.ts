import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {isSameId} from '@app/runtime/parse/isSameId'
import {toRecords} from '@app/runtime/parse/toRecords'
import {isSupportShowType} from '../../common/device/showType'
import {parseRecords} from '../../core/parseRecord'
import type {Capability} from '../../core/types'

/** One channel of a multi-channel device, such as a camera connected to a recorder. */
export interface Channel {
  channelId: string
  channelName: string
  items: Capability[]
}
export interface Capabilities {
  /** Capabilities of the device itself, not of its channels. */
  items: Capability[]
  channels: Channel[]
}

type Fields = Record<string, unknown>
interface CapabilitiesReply {
  item?: unknown[]
  channelList?: {channelId: string; channelName?: string; item?: unknown[]}[]
}

/** Field of a raw capability that contains its key. */
const keyFields = {trigger: 'msgType', status: 'statusCond', action: 'action'} as const

/**
 * Parses the triggers, states or actions that a device supports. The device's own triggers and actions are dropped if
 * their `showType` is unknown. Its states and its channels' capabilities are kept.
 */
export function parseCapabilities(reply: CapabilitiesReply | undefined, kind: keyof typeof keyFields): Capabilities {
  const keyField = keyFields[kind]
  const items = parseCapabilityList(reply?.item, keyField)
  const channels = toRecords<Fields>(reply?.channelList).map(channel => ({
    channelId: parseString(channel.channelId),
    channelName: parseString(channel.channelName),
    items: parseCapabilityList(channel.item, keyField),
  }))
  if (kind === 'status') return {items, channels}
  return {items: items.filter(({showType}) => isSupportShowType(showType)), channels}
}

/** Parses a list of capabilities, without those that have no key. */
const parseCapabilityList = (list: unknown, keyField: string): Capability[] =>
  toRecords<Fields>(list)
    .filter(entry => parseString(entry[keyField]) !== '')
    .map(entry => parseCapability(entry, keyField))

function parseCapability(entry: Fields, keyField: string): Capability {
  const {range, enumeration} = entry
  const [low, high] = Array.isArray(range) ? range : []
  return {
    key: parseString(entry[keyField]),
    title: parseString(entry.title),
    icon: parseString(entry.icon),
    iconIdentifier: parseString(entry.iconIdentifier),
    showType: parseNumber(entry.showType) ?? Number.NaN,
    sortWeight: parseNumber(entry.sortWeight) ?? 0,
    entityType: (parseString(entry.entityType) || 'DEVICE') as Capability['entityType'],
    values: parseRecords<Capability['values'][number]>(entry.dataDefinition),
    rows: Array.isArray(enumeration) ? enumeration.map(String) : [],
    range: [parseNumber(low) ?? 0, parseNumber(high) ?? 0],
    step: parseNumber(entry.step) || undefined,
    multiple: parseNumber(entry.multiple) || 1,
    unit: parseString(entry.unit),
  }
}

/** Returns the capabilities of a channel, or those of the device itself if no channel is given. */
export function getCapabilities({items, channels}: Capabilities, channelId: string | null | undefined): Capability[] {
  if (!channelId) return items
  const channel = channels.find(one => isSameId(one.channelId, channelId))
  return channel?.items ?? []
}

/** Returns a capability's description of a value, the last one if there are several, or undefined if there is none. */
export const getValueDescription = ({values}: Capability, value: unknown) =>
  values.findLast(({enumeration}) => String(enumeration) === String(value))

/** Formats a stored number for display, such as "25%". */
export const formatStoredNumber = (stored: unknown, {multiple, unit}: Pick<Capability, 'multiple' | 'unit'>): string =>
  `${Number(stored) / multiple}${unit}`
