import {number, text} from '@app/runtime/read/fields'
import {recordsOf} from '@app/runtime/read/recordsOf'
import {sameId} from '@app/runtime/read/sameId'
import {isSupportShowType} from '../../common/device/ranges'
import {readRows} from '../../core/readRow'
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
interface Reply {
  item?: unknown[]
  channelList?: {channelId: string; channelName?: string; item?: unknown[]}[]
}

const keys = {trigger: 'msgType', status: 'statusCond', action: 'action'} as const

/**
 * Parses the triggers, states or actions that a device supports. The device's own triggers and actions are dropped if
 * their `showType` is unknown.
 */
export function readCapabilities(reply: Reply | undefined, kind: keyof typeof keys): Capabilities {
  const read = (list: unknown) => recordsOf<Fields>(list).flatMap(entry => readCapability(entry, keys[kind]))
  const items = read(reply?.item)
  return {
    items: kind === 'status' ? items : items.filter(({showType}) => isSupportShowType(showType)),
    channels: recordsOf<Fields>(reply?.channelList).map(({channelId, channelName, item}) => ({
      channelId: text(channelId),
      channelName: text(channelName),
      items: read(item),
    })),
  }
}

/** Returns the capabilities of a channel, or those of the device itself if no channel is given. */
export const capabilitiesOf = ({items, channels}: Capabilities, channelId: string | null | undefined): Capability[] =>
  channelId ? (channels.find(channel => sameId(channel.channelId, channelId))?.items ?? []) : items

/** Returns a capability's description of a value, or undefined if it has none. */
export const describedValue = ({values}: Capability, value: unknown) =>
  values.findLast(({enumeration}) => String(enumeration) === String(value))

/** Formats a stored number for display, such as "25%". */
export const shownNumber = (stored: unknown, {multiple, unit}: Pick<Capability, 'multiple' | 'unit'>): string =>
  `${Number(stored) / multiple}${unit}`

function readCapability(entry: Fields, keyName: string): Capability[] {
  const key = text(entry[keyName])
  if (!key) return []
  const {range, enumeration} = entry
  const [low, high] = Array.isArray(range) ? range : []
  return [
    {
      key,
      title: text(entry.title),
      icon: text(entry.icon),
      iconIdentifier: text(entry.iconIdentifier),
      showType: number(entry.showType) ?? Number.NaN,
      sortWeight: number(entry.sortWeight) ?? 0,
      entityType: (text(entry.entityType) || 'DEVICE') as Capability['entityType'],
      values: readRows<Capability['values'][number]>(entry.dataDefinition),
      rows: Array.isArray(enumeration) ? enumeration.map(String) : [],
      range: [number(low) ?? 0, number(high) ?? 0],
      ...(number(entry.step) && {step: number(entry.step)}),
      multiple: number(entry.multiple) || 1,
      unit: text(entry.unit),
    },
  ]
}
