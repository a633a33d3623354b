import {isDefined} from './valueChecks'

/** Merges two objects, ignoring undefined and null fields of the second one. */
export const combineObjWithoutUndefined = <A extends object, B extends object>(a: A | undefined, b: B) =>
  ({...a, ...Object.fromEntries(Object.entries(b).filter(([, value]) => isDefined(value)))}) as A & Partial<B>
