import {CompressedData} from './CompressedData'
import type {CorruptionMode} from './types'

/** One in this many fields is corrupted. */
const CORRUPTION_INTERVAL = 4

/** Returns a hash of a field's path, so that the same fields are corrupted every time. */
const hashPath = (path: string) => [...path].reduce((hash, sign) => (hash * 31 + sign.charCodeAt(0)) % 999_983, 7)

const replacementValues: unknown[] = [7, {odd: {name: 'odd'}}, 'odd', ['odd', null], true]
const getType = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value)
const getValueOfAnotherType = (value: unknown, hash: number): unknown =>
  replacementValues.filter(other => getType(other) !== getType(value))[hash % (replacementValues.length - 1)]

/** Parses a string field that contains a JSON object or array. Returns undefined for other strings. */
function parseJson(text: string): unknown {
  try {
    return /^\s*[[{]/.test(text) ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}

/** Returns a copy of a value with `change` applied to each direct child, even inside JSON strings. */
function mapChildren(value: unknown, change: (piece: unknown, name: string) => unknown): unknown {
  if (value instanceof CompressedData) return new CompressedData(value.format, mapChildren(value.data, change))
  if (typeof value === 'string') {
    const parsed = parseJson(value)
    return parsed === undefined ? value : JSON.stringify(mapChildren(parsed, change))
  }
  if (Array.isArray(value)) return value.map((row, index) => change(row, String(index)))
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, change(field, name)]))
}

/** Removes or corrupts fields of a response, to test how plug-ins handle unexpected data. */
export function corruptData(data: unknown, mode: CorruptionMode): unknown {
  if (mode === 'empty') return {}
  if (mode === 'nothing') return undefined
  const round = Math.floor((mode - 1) / CORRUPTION_INTERVAL)
  const change = (value: unknown, path: string): unknown => {
    const hash = hashPath(`${round}${path}`)
    if ((hash + mode) % CORRUPTION_INTERVAL > 0)
      return mapChildren(value, (piece, name) => change(piece, `${path}/${name}`))
    return round === 0 ? null : getValueOfAnotherType(value, Math.floor(hash / CORRUPTION_INTERVAL))
  }
  return mapChildren(data, change)
}
