import {text} from '@app/runtime/read/fields'

/** Converts a list from the server to strings. Entries that are neither strings nor numbers become empty. */
export const textsOf = (list: unknown): string[] => (Array.isArray(list) ? list.map(text) : [])
