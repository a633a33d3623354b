import {text} from '@app/runtime/read/fields'

/** The texts in a list of the server's; what is none of them is empty. */
export const textsOf = (list: unknown): string[] => (Array.isArray(list) ? list.map(text) : [])
