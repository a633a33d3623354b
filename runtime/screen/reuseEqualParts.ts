import {isPlainObject} from '../utils/valueChecks'

/** Returns the new value, but reuses equal parts of the old one, so that unchanged data isn't rendered again. */
export function reuseEqualParts<T>(old: unknown, fresh: T): T {
  if (!isPlainObjectOrArray(old) || !isPlainObjectOrArray(fresh) || Array.isArray(old) !== Array.isArray(fresh))
    return fresh
  const parts = Object.entries(fresh).map(([key, part]) => [key, reuseEqualParts(old[key], part)] as const)
  const isSame =
    parts.length === Object.keys(old).length && parts.every(([key, part]) => key in old && part === old[key])
  if (isSame) return old as T
  return (Array.isArray(fresh) ? parts.map(([, part]) => part) : Object.fromEntries(parts)) as T
}

const isPlainObjectOrArray = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || isPlainObject(value)
