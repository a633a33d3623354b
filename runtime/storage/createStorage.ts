import {afterTurns, inTurn} from './inTurn'
import {namespacedAsyncStorage} from './namespacedAsyncStorage'
import {plainStorage} from './plainStorage'

/** Storage for JSON values by key. Values that can't be read count as missing. */
export interface JsonStorage {
  get<T = unknown>(key: string): Promise<T | null>
  multiGet(keys: readonly string[]): Promise<Record<string, unknown>>
  /** Returns all keys, without their values. */
  getAll(): Promise<readonly string[]>
  save(key: string, value: unknown): Promise<void>
  /**
   * Merges an object into the stored one. A string replaces the stored value, and a function computes the new value
   * from it.
   */
  update(key: string, change: object | string | ((stored: unknown) => unknown)): Promise<void>
  delete(key: string): Promise<void>
  multiDelete(keys: readonly string[]): Promise<void>
}

/**
 * Creates a plug-in's own storage, or the plain one that all plug-ins share. Writes to the same key run one after
 * another, and reads wait for the writes that began before them.
 */
export function createStorage(where: {namespace: string} | 'plain'): JsonStorage {
  const place = where === 'plain' ? '' : where.namespace
  const texts = () => (where === 'plain' ? plainStorage : namespacedAsyncStorage(place))
  const nameOf = (key: string) => `${place}/${key}`
  const turn = (key: string, work: () => Promise<void>) => inTurn(nameOf(key), work)

  const read = async (key: string) => parsed(await texts().getItem(key))
  async function write(key: string, value: unknown) {
    const text = JSON.stringify(value)
    if (text === undefined) throw new Error(`Nothing can't be stored under ${key}: delete the key instead`)
    await texts().setItem(key, text)
  }
  const remove = (key: string) => turn(key, () => texts().removeItem(key))

  return {
    async get<T>(key: string) {
      await afterTurns([nameOf(key)])
      return (await read(key)) as T | null
    },
    async multiGet(keys) {
      await afterTurns(keys.map(nameOf))
      const pairs = await texts().multiGet(keys)
      return Object.fromEntries(pairs.map(([key, text]) => [key, parsed(text)]))
    },
    getAll: () => texts().getAllKeys(),
    save: (key, value) => turn(key, () => write(key, value)),
    update: (key, change) =>
      turn(key, async () => write(key, typeof change === 'string' ? change : changed(await read(key), change))),
    delete: remove,
    async multiDelete(keys) {
      await Promise.all(keys.map(remove))
    },
  }
}

function changed(stored: unknown, change: object | ((stored: unknown) => unknown)): unknown {
  if (typeof change === 'function') return change(stored)
  return {...(typeof stored === 'object' && stored), ...change}
}

function parsed(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : null
  } catch {
    return null
  }
}
