import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {reportGoodsError} from './goods/reportGoodsError'
import {pickDeviceRef} from './pickDeviceRef'
import {parseRecords} from './records/fields'
import {getDisplayResultNew} from './services/resources'
import type {DeviceRef} from './types'

interface PersonalizedItem {
  type: string
  content: string
}

/** Content that the server selected for the user. */
export interface PersonalizedContent {
  /** Identifies what the content is for, such as the title of the shop. */
  protocol: string
  /** Analytics ID. */
  indexId: unknown
  thingId: string
  /** The free trial screen shows content with a higher score first. */
  score: number
  items: PersonalizedItem[]
}

/** Parses all content of a response, in the server's order. */
export function parsePersonalizedContent(response: unknown): PersonalizedContent[] {
  const groups = parseRecords(toRecord(response)?.list)
  return groups.flatMap(({displayProtocol, thingList}) => {
    const protocol = parseString(displayProtocol)
    return parseRecords(thingList).map(thing => parseThing(thing, protocol))
  })
}

const parseThing = (thing: Record<string, unknown>, protocol: string): PersonalizedContent => ({
  protocol,
  indexId: thing.indexId,
  thingId: parseString(thing.thingId),
  score: Number(thing.score) || 0,
  items: parseRecords(thing.thingItems)
    .filter(item => item.content)
    .map(item => ({type: parseString(item.thingType), content: parseString(item.content)})),
})

/** Values to display, by protocol. */
export type PersonalizedValues = Record<string, {value: string | number; indexId: unknown}[]>

/** Parses the values to display, grouped by protocol. */
export function parsePersonalizedValues(response: unknown): PersonalizedValues {
  const valuesByProtocol: PersonalizedValues = {}
  for (const {protocol, indexId, items} of parsePersonalizedContent(response)) {
    if (!protocol) continue
    const values = items.map(parseValue).filter(value => value !== undefined)
    const earlierValues = valuesByProtocol[protocol] ?? []
    valuesByProtocol[protocol] = [...earlierValues, ...values.map(value => ({value, indexId}))]
  }
  return valuesByProtocol
}

function parseValue({type, content}: PersonalizedItem): string | number | undefined {
  const isOfferOption = type.startsWith('spec_')
  if (!isOfferOption) return content
  // Values for the options of an offer are wrapped in a JSON object.
  const {propValue, multiple = 1} = toRecord(content) ?? {}
  if (type === 'spec_serviceTime') {
    const seconds = Number(multiple) * Number(propValue)
    return seconds || undefined
  }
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
  // `humanActivity` tells the server that the user opened the screen.
  const query = {enterFrom, displayProtocolList: protocols, ...pickDeviceRef(device), humanActivity: 1 as const}
  try {
    const response = await getDisplayResultNew(query)
    return parsePersonalizedValues(response)
  } catch (failure) {
    reportGoodsError('Failed to fetch personalized display protocol', 'askDisplay', failure, {props: query})
    return undefined
  }
}
