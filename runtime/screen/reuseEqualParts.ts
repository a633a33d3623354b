import {isPlainObject} from '../utils/valueChecks'

/** Returns the new value, but reuses equal parts of the old one, so that unchanged data isn't rendered again. */
export function reuseEqualParts<T>(old: unknown, fresh: T): T {
  if (Array.isArray(old) && Array.isArray(fresh)) return reuseEqualItems(old, fresh) as T
  if (isPlainObject(old) && isPlainObject(fresh)) return reuseEqualFields(old, fresh) as T
  return fresh
}

function reuseEqualItems(old: unknown[], fresh: unknown[]): unknown[] {
  const items = fresh.map((item, index) => reuseEqualParts(old[index], item))
  const isSame = items.length === old.length && items.every((item, index) => item === old[index])
  return isSame ? old : items
}

function reuseEqualFields(old: Record<string, unknown>, fresh: Record<string, unknown>): Record<string, unknown> {
  const fields = Object.entries(fresh).map(([name, value]) => [name, reuseEqualParts(old[name], value)] as const)
  const isSame =
    fields.length === Object.keys(old).length && fields.every(([name, value]) => name in old && value === old[name])
  return isSame ? old : Object.fromEntries(fields)
}
