import {isDefined} from '../utils/valueChecks'

/** The server sends IDs as numbers or as strings. */
export type Id = number | string

/** Whether two IDs are the same, even if one is a number and the other a string. A missing ID never matches. */
export const isSameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  isDefined(a) && isDefined(b) && String(a) === String(b)
