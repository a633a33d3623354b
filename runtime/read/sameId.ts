import {isDefined} from '../utils/valueChecks'

/** The server gives ids as numbers or as texts. */
export type Id = number | string

/** Whether two ids, each a number or a text, name the same. Nothing is the same as no id. */
export const sameId = (a: Id | null | undefined, b: Id | null | undefined): boolean =>
  isDefined(a) && isDefined(b) && String(a) === String(b)
