import {CompressedData} from './CompressedData'
import type {CorruptionMode} from './types'

/** Number of groups that the fields are divided into. Each mode corrupts one group. */
const GROUP_COUNT = 4

/** Returns a hash of a field's path, so that the same fields are corrupted every time. */
const hashPath = (path: string) => [...path].reduce((hash, sign) => (hash * 31 + sign.charCodeAt(0)) % 999_983, 7)

const replacementValues: unknown[] = [7, {odd: {name: 'odd'}}, 'odd', ['odd', null], true]
const getType = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value)
function getValueOfAnotherType(value: unknown, hash: number): unknown {
  const others = replacementValues.filter(other => getType(other) !== getType(value))
  // One of the replacement values has the same type as `value`.
  return others[hash % (replacementValues.length - 1)]
}

/** Parses a string field that contains a JSON object or array. Returns undefined for other strings. */
function parseJson(text: string): unknown {
  try {
    return /^\s*[[{]/.test(text) ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}

/** Returns a copy of a value with `change` applied to each direct child, even inside JSON strings. */
function mapChildren(value: unknown, change: (child: unknown, name: string) => unknown): unknown {
  if (value instanceof CompressedData) return new CompressedData(value.format, mapChildren(value.data, change))
  if (typeof value === 'string') {
    const parsed = parseJson(value)
    return parsed === undefined ? value : JSON.stringify(mapChildren(parsed, change))
  }
  if (Array.isArray(value)) return value.map((row, index) => change(row, String(index)))
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, change(field, name)]))
}

/**
 * Removes or corrupts fields of a response, to test how plug-ins handle unexpected data. Fields that are undefined may
 * get a value, too, although correct responses don't contain them.
 */
export function corruptData(data: unknown, mode: CorruptionMode): unknown {
  if (mode === 'empty') return {}
  if (mode === 'nothing') return undefined
  // Every four modes are a round, which covers all groups. Modes 1 to 4 set fields to null. Later rounds divide the fields
  // into other groups and set them to values of another type.
  const round = Math.floor((mode - 1) / GROUP_COUNT)
  const usesNull = round === 0
  const corruptField = (value: unknown, path: string): unknown => {
    const hash = hashPath(`${round}${path}`)
    const isInGroup = (hash + mode) % GROUP_COUNT === 0
    if (!isInGroup) return mapChildren(value, (child, name) => corruptField(child, `${path}/${name}`))
    if (usesNull) return null
    // All hashes in a group have the same remainder, so only their quotients can select different values.
    return getValueOfAnotherType(value, Math.floor(hash / GROUP_COUNT))
  }
  return mapChildren(data, corruptField)
}
