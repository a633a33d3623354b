import {Packed} from './Packed'
import type {OddWay} from './types'

/** One field in so many is odd. */
const SHARE = 4

/** Always the same for the same place in an answer. */
const numberOf = (place: string) => [...place].reduce((number, sign) => (number * 31 + sign.charCodeAt(0)) % 999_983, 7)

const others: unknown[] = [7, {odd: {name: 'odd'}}, 'odd', ['odd', null], true]
const typeOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value)
const ofAnotherType = (value: unknown, number: number): unknown =>
  others.filter(other => typeOf(other) !== typeOf(value))[number % (others.length - 1)]

/** Records and lists also travel as JSON texts. */
function readText(text: string): unknown {
  try {
    return /^\s*[[{]/.test(text) ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}

/** The same value, with each piece of it changed that lies directly inside. */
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

/** An answer as no plug-in expects it: one has to live with each of them. */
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
