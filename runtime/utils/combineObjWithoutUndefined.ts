import {isDefined} from './valueChecks'

/** The first record with the second laid over it, but for fields of the second that are undefined or null. */
export const combineObjWithoutUndefined = <A extends object, B extends object>(a: A | undefined, b: B) =>
  ({...a, ...Object.fromEntries(Object.entries(b).filter(([, value]) => isDefined(value)))}) as A & Partial<B>
