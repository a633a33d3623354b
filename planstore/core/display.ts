import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {noteGoodsError} from './goods/noteGoodsError'
import {records} from './records/fields'
import {getDisplayResultNew} from './services/resources'
import type {DeviceRef} from './types'

/** Content that the server selected for the user in one place of the app, with its analytics ID. */
export interface DisplayThing {
  protocol: string
  indexId: unknown
  thingId: string
  /** Content with a higher score is recommended more. */
  score: number
  items: {type: string; content: string}[]
}

/** Parses all content of a response, in the server's order. */
export const readThings = (answer: unknown): DisplayThing[] =>
  records(recordOf(answer)?.list).flatMap(({displayProtocol, thingList}) =>
    records(thingList).map(({indexId, thingId, score, thingItems}) => ({
      protocol: text(displayProtocol),
      indexId,
      thingId: text(thingId),
      score: Number(score) || 0,
      items: records(thingItems).flatMap(({thingType, content}) =>
        content ? {type: text(thingType), content: text(content)} : [],
      ),
    })),
  )

export type Display = Record<string, {value: string | number; indexId: unknown}[]>

/**
 * Parses the values to display, grouped by protocol. Values for the options of an offer are wrapped in a JSON object.
 */
export function readDisplay(answer: unknown): Display {
  const display: Display = {}
  for (const {protocol, indexId, items} of readThings(answer)) {
    const values = items.map(readValue).filter(value => value !== undefined)
    if (protocol) display[protocol] = [...(display[protocol] ?? []), ...values.map(value => ({value, indexId}))]
  }
  return display
}

function readValue({type, content}: DisplayThing['items'][number]): string | number | undefined {
  if (!type.startsWith('spec_')) return content
  const {propValue, multiple = 1} = recordOf(content) ?? {}
  if (type === 'spec_serviceTime') return Number(multiple) * Number(propValue) || undefined
  return (propValue as string | number) || undefined
}

interface DisplayQuestion {
  protocols: string[]
  enterFrom: string
  device?: Partial<DeviceRef>
}

/**
 * Fetches what a page should display to the user. Never fails: without a response the result is undefined, and the page
 * continues with the data it has.
 */
export async function askDisplay({protocols, enterFrom, device = {}}: DisplayQuestion): Promise<Display | undefined> {
  if (!protocols.length) return {}
  const {deviceId, channelId, productId} = device
  const query = {enterFrom, displayProtocolList: protocols, deviceId, channelId, productId, humanActivity: 1 as const}
  try {
    return readDisplay(await getDisplayResultNew(query))
  } catch (failure) {
    noteGoodsError('Failed to fetch personalized display protocol', 'askDisplay', failure, {props: query})
    return undefined
  }
}
