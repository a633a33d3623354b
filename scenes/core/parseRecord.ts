import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toRecords} from '@app/runtime/parse/toRecords'
import type {Range} from './types'

type Fields = Record<string, unknown>
type FieldParser = (value: unknown) => unknown
/** Parsers by field name. A field is dropped if its parser returns undefined. */
type FieldParsers = Record<string, FieldParser>

function parseFields(record: Fields, parsers: FieldParsers): Fields {
  const parsed = {...record}
  for (const [name, parseField] of Object.entries(parsers)) {
    if (!(name in record)) continue
    parsed[name] = parseField(record[name])
    if (parsed[name] === undefined) delete parsed[name]
  }
  return parsed
}

const texts = (names: string): FieldParsers => Object.fromEntries(names.split(' ').map(name => [name, parseString]))

const createPatternParser =
  (pattern: RegExp): FieldParser =>
  value =>
    pattern.test(parseString(value)) ? parseString(value) : undefined

const createRecordParser =
  (parsers: FieldParsers): FieldParser =>
  value => {
    const record = toRecord(value)
    return record && parseFields(record, parsers)
  }

/**
 * Parses the `properties` of a condition or an action. Converts a schedule's `cron` and a place's `address` to strings,
 * and keeps all other values as they are.
 */
const parseProperties: FieldParser = value => parseFields(toRecord(value) ?? {}, texts('cron address'))

const parseDelay: FieldParser = value => {
  const delay = toRecord(value)
  return delay && {minute: parseNumber(delay.minute) ?? 0, second: parseNumber(delay.second) ?? 0}
}

function parseRange(value: unknown): Range | undefined {
  const [low, high] = Array.isArray(value) ? value.map(parseNumber) : []
  return low === undefined || high === undefined ? undefined : [low, high]
}

const exteriorItemParsers: FieldParsers = {
  ...texts('enumeration title icon iconIdentifier unit'),
  showType: parseNumber,
  sortWeight: parseNumber,
  range: parseRange,
  step: parseNumber,
  multiple: parseNumber,
}

const row: FieldParsers = {
  ...texts('name title entityName channelName sceneName actionName showTitle showContent deviceModel'),
  ...texts('armName disarmName catalog rules rn invocationPhrase'),
  // Null stands for the whole device, so don't turn it into a string.
  chnName: value => (value === null ? null : parseString(value)),
  parentDevice: createRecordParser(texts('name')),
  ext: createRecordParser(texts('familyName deviceName')),
  properties: parseProperties,
  delay: parseDelay,
  exterior: list =>
    toRecords<Fields>(list).map(item => parseFields({enumeration: '', title: '', ...item}, exteriorItemParsers)),
  channelProperties: list => parseRecords<Fields>(list).map(item => ({properties: {}, ...item})),
  channelExterior: parseRecords,
  channelList: parseRecords,
  cmdList: parseRecords,
  cmdProperties: parseRecords,
  effectiveTime: createRecordParser({
    timeType: parseString,
    week: createPatternParser(/^[0-6](, ?[0-6])*$/),
    beginTime: createPatternParser(/^\d\d?:\d\d/),
    endTime: createPatternParser(/^\d\d?:\d\d/),
  }),
}

/**
 * Parses a condition, an action, a device or another record from the server or a cache. Fields that the screens use get
 * the right type, all others are kept unchanged.
 */
export const parseRecord = <T extends object>(record: T): T => parseFields(record as Fields, row) as T

export function parseRecords<T extends object>(list: readonly (T | null | undefined)[] | null | undefined): T[]
export function parseRecords<T extends object>(list: unknown): T[]
export function parseRecords(list: unknown): object[] {
  return toRecords(list).map(parseRecord)
}
