import {toRecord} from '@app/runtime/parse/toRecord'

/** Returns the objects in a server list, including those sent as JSON strings. Empty if it isn't an array. */
export const parseRecords = (list: unknown): Record<string, unknown>[] =>
  Array.isArray(list) ? list.map(toRecord).filter(record => record !== undefined) : []

export const parseStrings = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter(entry => typeof entry === 'string') : []

/**
 * Removes the named fields that are neither strings nor numbers. Screens render these fields directly, and an object
 * would crash them.
 */
export const omitUnrenderableFields = (
  record: Record<string, unknown>,
  names: readonly string[],
): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).filter(
      ([name, value]) => !names.includes(name) || typeof value === 'string' || typeof value === 'number',
    ),
  )
