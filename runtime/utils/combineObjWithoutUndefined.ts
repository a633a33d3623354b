import {isDefined} from './valueChecks'

/** Merges two objects, ignoring undefined and null fields of the second one. */
export function combineObjWithoutUndefined<A extends object, B extends object>(a: A | undefined, b: B) {
  const definedFields = Object.entries(b).filter(([, value]) => isDefined(value))
  return {...a, ...Object.fromEntries(definedFields)} as A & Partial<B>
}
