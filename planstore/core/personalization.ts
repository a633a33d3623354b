import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {reportGoodsError} from './goods/reportGoodsError'
import {parseRecords} from './records/fields'
import {getDisplayResultNew} from './services/resources'
import type {DeviceRef} from './types'

/** Content that the server selected for the user in one place of the app, with its analytics ID. */
export interface PersonalizedContent {
  protocol: string
  indexId: unknown
  thingId: string
  /** The free trial screen shows content with a higher score first. */
  score: number
  items: {type: string; content: string}[]
}

/** Parses all content of a response, in the server's order. */
export const parsePersonalizedContent = (answer: unknown): PersonalizedContent[] =>
  parseRecords(toRecord(answer)?.list).flatMap(({displayProtocol, thingList}) =>
    parseRecords(thingList).map(({indexId, thingId, score, thingItems}) => ({
      protocol: parseString(displayProtocol),
      indexId,
      thingId: parseString(thingId),
      score: Number(score) || 0,
      items: parseRecords(thingItems).flatMap(({thingType, content}) =>
        content ? {type: parseString(thingType), content: parseString(content)} : [],
      ),
    })),
  )

export type PersonalizedValues = Record<string, {value: string | number; indexId: unknown}[]>

/**
 * Parses the values to display, grouped by protocol. Values for the options of an offer are wrapped in a JSON object.
 */
export function parsePersonalizedValues(answer: unknown): PersonalizedValues {
  const display: PersonalizedValues = {}
  for (const {protocol, indexId, items} of parsePersonalizedContent(answer)) {
    const values = items.map(parsePersonalizedValue).filter(value => value !== undefined)
    if (protocol) display[protocol] = [...(display[protocol] ?? []), ...values.map(value => ({value, indexId}))]
  }
  return display
}

function parsePersonalizedValue({type, content}: PersonalizedContent['items'][number]): string | number | undefined {
  if (!type.startsWith('spec_')) return content
  const {propValue, multiple = 1} = toRecord(content) ?? {}
  if (type === 'spec_serviceTime') return Number(multiple) * Number(propValue) || undefined
  return (propValue as string | number) || undefined
}

interface PersonalizationRequest {
  protocols: string[]
  enterFrom: string
  device?: Partial<DeviceRef>
}

/**
 * Fetches what a screen should display to the user. Never fails: without a response the result is undefined, and the
 * screen continues with the data it has.
 */
export async function fetchPersonalizedValues({
  protocols,
  enterFrom,
  device = {},
}: PersonalizationRequest): Promise<PersonalizedValues | undefined> {
  if (!protocols.length) return {}
  const {deviceId, channelId, productId} = device
  const query = {enterFrom, displayProtocolList: protocols, deviceId, channelId, productId, humanActivity: 1 as const}
  try {
    return parsePersonalizedValues(await getDisplayResultNew(query))
  } catch (failure) {
    reportGoodsError('Failed to fetch personalized display protocol', 'askDisplay', failure, {props: query})
    return undefined
  }
}
