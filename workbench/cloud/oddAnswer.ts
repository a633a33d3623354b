import type {OddWay} from './types'

const other = (value: unknown) => {
  if (typeof value === 'string') return 7
  return typeof value === 'object' ? 'text' : {}
}

const eachField = (data: unknown, change: (value: unknown) => unknown): unknown =>
  data && typeof data === 'object' && !Array.isArray(data)
    ? Object.fromEntries(Object.entries(data).map(([name, value]) => [name, change(value)]))
    : change(data)

/** An answer as no plug-in expects it: one has to live with each of them. */
export function oddAnswer(data: unknown, way: OddWay): unknown {
  switch (way) {
    case 'nulls':
      return eachField(data, value => (Array.isArray(value) ? [null] : null))
    case 'other types':
      return eachField(data, other)
    case 'odd rows':
      // The lists hold what they hold, but nothing in a row is what it was.
      return eachField(data, value => (Array.isArray(value) ? value.map(row => eachField(row, other)) : value))
    case 'empty':
      return {}
    case 'nothing':
      return undefined
  }
}
