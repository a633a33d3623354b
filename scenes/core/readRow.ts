import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {recordsOf} from '@app/runtime/read/recordsOf'
import type {Range} from './types'

type Fields = Record<string, unknown>
type Reader = (value: unknown) => unknown
/** Parsers by field name. A field is dropped if its parser returns undefined. */
type Readers = Record<string, Reader>

function readFields(record: Fields, readers: Readers): Fields {
  const read = {...record}
  for (const [name, readField] of Object.entries(readers)) {
    if (!(name in record)) continue
    read[name] = readField(record[name])
    if (read[name] === undefined) delete read[name]
  }
  return read
}

const texts = (names: string): Readers => Object.fromEntries(names.split(' ').map(name => [name, text]))

const inForm =
  (form: RegExp): Reader =>
  value =>
    form.test(text(value)) ? text(value) : undefined

const recordWith =
  (readers: Readers): Reader =>
  value => {
    const record = recordOf(value)
    return record && readFields(record, readers)
  }

/**
 * Parses the `properties` of a condition or an action. They map codes to values, except for schedules and places, whose
 * `cron` and `address` must be strings.
 */
const readProperties: Reader = value => readFields(recordOf(value) ?? {}, texts('cron address'))

const readDelay: Reader = value => {
  const delay = recordOf(value)
  return delay && {minute: number(delay.minute) ?? 0, second: number(delay.second) ?? 0}
}

function readRange(value: unknown): Range | undefined {
  const [low, high] = Array.isArray(value) ? value.map(number) : []
  return low === undefined || high === undefined ? undefined : [low, high]
}

const exteriorItem: Readers = {
  ...texts('enumeration title icon iconIdentifier unit'),
  showType: number,
  sortWeight: number,
  range: readRange,
  step: number,
  multiple: number,
}

const row: Readers = {
  ...texts('name title entityName channelName sceneName actionName showTitle showContent deviceModel'),
  ...texts('armName disarmName catalog rules rn invocationPhrase'),
  // Null stands for the whole device, so don't turn it into a string.
  chnName: value => (value === null ? null : text(value)),
  parentDevice: recordWith(texts('name')),
  ext: recordWith(texts('familyName deviceName')),
  properties: readProperties,
  delay: readDelay,
  exterior: list =>
    recordsOf<Fields>(list).map(item => readFields({enumeration: '', title: '', ...item}, exteriorItem)),
  channelProperties: list => readRows<Fields>(list).map(item => ({properties: {}, ...item})),
  channelExterior: readRows,
  channelList: readRows,
  cmdList: readRows,
  cmdProperties: readRows,
  effectiveTime: recordWith({
    timeType: text,
    week: inForm(/^[0-6](, ?[0-6])*$/),
    beginTime: inForm(/^\d\d?:\d\d/),
    endTime: inForm(/^\d\d?:\d\d/),
  }),
}

/**
 * Parses a condition, an action, a device or another record from the server or a cache, so that every field that the
 * screens use has the right type, nested ones included. Other fields are passed through unchanged.
 */
export const readRow = <T extends object>(record: T): T => readFields(record as Fields, row) as T

export function readRows<T extends object>(list: readonly (T | null | undefined)[] | null | undefined): T[]
export function readRows<T extends object>(list: unknown): T[]
export function readRows(list: unknown): object[] {
  return recordsOf(list).map(readRow)
}
