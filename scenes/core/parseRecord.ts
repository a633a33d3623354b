import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Delay, Range} from './types'

type Fields = Record<string, unknown>
/** Parsers by field name. */
type FieldParsers = Record<string, (value: unknown) => unknown>

/**
 * Parses a condition, an action, a device or another record from the server or a cache. Fields that the screens use get
 * the right type, all others are kept unchanged.
 */
export const parseRecord = <T extends object>(record: T): T => parseFields(record as Fields, recordParsers) as T

export function parseRecords<T extends object>(list: readonly (T | null | undefined)[] | null | undefined): T[]
export function parseRecords<T extends object>(list: unknown): T[]
export function parseRecords(list: unknown): object[] {
  return toRecords(list).map(parseRecord)
}

/** Replaces the fields that have a parser with their parsed values. Drops a field if its parser returns undefined. */
function parseFields(record: Fields, parsers: FieldParsers): Fields {
  const parsed = {...record}
  for (const [name, parseField] of Object.entries(parsers)) {
    if (!(name in record)) continue
    const value = parseField(record[name])
    if (value === undefined) delete parsed[name]
    else parsed[name] = value
  }
  return parsed
}

/** Parses a record in a field of another one. Returns undefined if it isn't a record. */
function parseNestedRecord(value: unknown, parsers: FieldParsers): Fields | undefined {
  const record = toRecord(value)
  return record && parseFields(record, parsers)
}

/** Fields of all kinds of records. A name has the same meaning in each of them. */
const recordParsers: FieldParsers = {
  name: parseString,
  title: parseString,
  entityName: parseString,
  channelName: parseString,
  sceneName: parseString,
  actionName: parseString,
  showTitle: parseString,
  showContent: parseString,
  deviceModel: parseString,
  armName: parseString,
  disarmName: parseString,
  catalog: parseString,
  rules: parseString,
  rn: parseString,
  invocationPhrase: parseString,
  chnName: parseChannelName,
  parentDevice: value => parseNestedRecord(value, {name: parseString}),
  ext: value => parseNestedRecord(value, {familyName: parseString, deviceName: parseString}),
  properties: parseProperties,
  delay: parseDelay,
  exterior: parseExterior,
  channelProperties: parseChannelProperties,
  channelExterior: parseRecords,
  channelList: parseRecords,
  cmdList: parseRecords,
  cmdProperties: parseRecords,
  effectiveTime: parseEffectiveTime,
}

function parseChannelName(value: unknown): string | null {
  // Null stands for the whole device, so don't turn it into a string.
  return value === null ? null : parseString(value)
}

/**
 * Parses the `properties` of a condition or an action. Converts a schedule's `cron` and a place's `address` to strings,
 * and keeps all other values as they are.
 */
function parseProperties(value: unknown): Fields {
  return parseFields(toRecord(value) ?? {}, {cron: parseString, address: parseString})
}

function parseDelay(value: unknown): Delay | undefined {
  const delay = toRecord(value)
  return delay && {minute: parseNumber(delay.minute) ?? 0, second: parseNumber(delay.second) ?? 0}
}

function parseExterior(list: unknown): Fields[] {
  return toRecords<Fields>(list).map(item => parseFields({enumeration: '', title: '', ...item}, exteriorItemParsers))
}

const exteriorItemParsers: FieldParsers = {
  enumeration: parseString,
  title: parseString,
  icon: parseString,
  iconIdentifier: parseString,
  unit: parseString,
  showType: parseNumber,
  sortWeight: parseNumber,
  range: parseRange,
  step: parseNumber,
  multiple: parseNumber,
}

function parseRange(value: unknown): Range | undefined {
  if (!Array.isArray(value)) return undefined
  const low = parseNumber(value[0])
  const high = parseNumber(value[1])
  return low === undefined || high === undefined ? undefined : [low, high]
}

function parseChannelProperties(list: unknown): Fields[] {
  return parseRecords<Fields>(list).map(item => ({properties: {}, ...item}))
}

/** Parses an effective period. Drops a `week` that isn't a list of days, such as "0,6", and invalid times. */
function parseEffectiveTime(value: unknown): Fields | undefined {
  return parseNestedRecord(value, {
    timeType: parseString,
    week: week => keepIfMatching(/^[0-6](, ?[0-6])*$/, week),
    beginTime: time => keepIfMatching(/^\d\d?:\d\d/, time),
    endTime: time => keepIfMatching(/^\d\d?:\d\d/, time),
  })
}

function keepIfMatching(pattern: RegExp, value: unknown): string | undefined {
  const text = parseString(value)
  return pattern.test(text) ? text : undefined
}
