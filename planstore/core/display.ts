import {text} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {reportGoodsError} from './goods/reportGoodsError'
import {records} from './records/fields'
import {getDisplayResultNew} from './services/resources'
import type {DeviceRef} from './types'

/** Content that the server selected for the user in one place of the app, with its analytics ID. */
export interface DisplayContent {
  protocol: string
  indexId: unknown
  thingId: string
  /** Content with a higher score is shown first. */
  score: number
  items: {type: string; content: string}[]
}

/** Parses all content of a response, in the server's order. */
export const parseDisplayContent = (answer: unknown): DisplayContent[] =>
  records(toRecord(answer)?.list).flatMap(({displayProtocol, thingList}) =>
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

export type DisplayValues = Record<string, {value: string | number; indexId: unknown}[]>

/**
 * Parses the values to display, grouped by protocol. Values for the options of an offer are wrapped in a JSON object.
 */
export function parseDisplayValues(answer: unknown): DisplayValues {
  const display: DisplayValues = {}
  for (const {protocol, indexId, items} of parseDisplayContent(answer)) {
    const values = items.map(parseDisplayValue).filter(value => value !== undefined)
    if (protocol) display[protocol] = [...(display[protocol] ?? []), ...values.map(value => ({value, indexId}))]
  }
  return display
}

function parseDisplayValue({type, content}: DisplayContent['items'][number]): string | number | undefined {
  if (!type.startsWith('spec_')) return content
  const {propValue, multiple = 1} = toRecord(content) ?? {}
  if (type === 'spec_serviceTime') return Number(multiple) * Number(propValue) || undefined
  return (propValue as string | number) || undefined
}

interface DisplayRequest {
  protocols: string[]
  enterFrom: string
  device?: Partial<DeviceRef>
}

/**
 * Fetches what a screen should display to the user. Never fails: without a response the result is undefined, and the
 * screen continues with the data it has.
 */
export async function fetchDisplayValues({
  protocols,
  enterFrom,
  device = {},
}: DisplayRequest): Promise<DisplayValues | undefined> {
  if (!protocols.length) return {}
  const {deviceId, channelId, productId} = device
  const query = {enterFrom, displayProtocolList: protocols, deviceId, channelId, productId, humanActivity: 1 as const}
  try {
    return parseDisplayValues(await getDisplayResultNew(query))
  } catch (failure) {
    reportGoodsError('Failed to fetch personalized display protocol', 'askDisplay', failure, {props: query})
    return undefined
  }
}
