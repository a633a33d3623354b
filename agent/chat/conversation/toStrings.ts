import {parseString} from '@app/runtime/parse/fields'

/** Converts a list from the server to strings. Entries that are neither strings nor numbers become empty strings. */
export const toStrings = (list: unknown): string[] => (Array.isArray(list) ? list.map(parseString) : [])
