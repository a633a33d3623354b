import {recordOf} from '@app/runtime/read/recordOf'

/** The records in a list of the server's, some of which come as JSON texts; what is no list has none. */
export const records = (list: unknown): Record<string, unknown>[] =>
  Array.isArray(list) ? list.map(recordOf).filter(record => record !== undefined) : []

export const texts = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter(entry => typeof entry === 'string') : []

/** The record without those of the named fields that hold neither a text nor a number: pages show them as they are. */
export const plain = (record: Record<string, unknown>, names: readonly string[]): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).filter(
      ([name, value]) => !names.includes(name) || typeof value === 'string' || typeof value === 'number',
    ),
  )
