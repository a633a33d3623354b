import type {Id} from './types'

/** Whether two ids, each a number or a text, name the same. Nothing is the same as no id. */
export const sameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  a !== undefined && a !== null && b !== undefined && b !== null && String(a) === String(b)
