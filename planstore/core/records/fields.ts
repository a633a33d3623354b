import {recordOf} from '@app/runtime/read/recordOf'

/**
 * Returns the objects of a server list, some of which are sent as JSON strings. Anything but an array gives an empty
 * list.
 */
export const records = (list: unknown): Record<string, unknown>[] =>
  Array.isArray(list) ? list.map(recordOf).filter(record => record !== undefined) : []

export const texts = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter(entry => typeof entry === 'string') : []

/**
 * Removes the named fields that hold neither a string nor a number, because screens render these fields as they are.
 */
export const plain = (record: Record<string, unknown>, names: readonly string[]): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).filter(
      ([name, value]) => !names.includes(name) || typeof value === 'string' || typeof value === 'number',
    ),
  )
