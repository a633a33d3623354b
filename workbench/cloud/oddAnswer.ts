import {Packed} from './Packed'
import type {OddWay} from './types'

/** One field in this many gets an odd value. */
const SHARE = 4

/** Returns a hash of a field's path, so that the same fields are odd every time. */
const numberOf = (place: string) => [...place].reduce((number, sign) => (number * 31 + sign.charCodeAt(0)) % 999_983, 7)

const others: unknown[] = [7, {odd: {name: 'odd'}}, 'odd', ['odd', null], true]
const typeOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value)
const ofAnotherType = (value: unknown, number: number): unknown =>
  others.filter(other => typeOf(other) !== typeOf(value))[number % (others.length - 1)]

/** Parses a string that contains a JSON object or array, as some fields of responses do. */
function readText(text: string): unknown {
  try {
    return /^\s*[[{]/.test(text) ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}

/** Returns a copy of the value in which `change` has replaced each direct child. */
function mapInside(value: unknown, change: (piece: unknown, name: string) => unknown): unknown {
  if (value instanceof Packed) return new Packed(value.way, mapInside(value.data, change))
  if (typeof value === 'string') {
    const read = readText(value)
    return read === undefined ? value : JSON.stringify(mapInside(read, change))
  }
  if (Array.isArray(value)) return value.map((row, place) => change(row, String(place)))
  if (typeof value !== 'object' || value === null) return value
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, change(field, name)]))
}

/** Removes or corrupts fields of a response, because plug-ins must be able to handle unexpected data. */
export function oddAnswer(data: unknown, way: OddWay): unknown {
  if (way === 'empty') return {}
  if (way === 'nothing') return undefined
  const round = Math.floor((way - 1) / SHARE)
  const change = (value: unknown, place: string): unknown => {
    const number = numberOf(`${round}${place}`)
    if ((number + way) % SHARE > 0) return mapInside(value, (piece, name) => change(piece, `${place}/${name}`))
    return round === 0 ? null : ofAnotherType(value, Math.floor(number / SHARE))
  }
  return mapInside(data, change)
}
