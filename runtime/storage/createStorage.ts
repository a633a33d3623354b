import {namespacedAsyncStorage} from './namespacedAsyncStorage'
import {plainStorage} from './plainStorage'
import {runInSequence, waitForTasks} from './runInSequence'

/**
 * Change of a stored value. An object is merged into the stored one, a string replaces the stored value, and a function
 * computes the new value from it.
 */
type Change = object | string | ((stored: unknown) => unknown)

/** Key-value storage for JSON values. A value that isn't valid JSON counts as missing. */
export interface JsonStorage {
  get<T = unknown>(key: string): Promise<T | null>
  multiGet(keys: readonly string[]): Promise<Record<string, unknown>>
  /** Returns all keys, without their values. */
  getAll(): Promise<readonly string[]>
  save(key: string, value: unknown): Promise<void>
  update(key: string, change: Change): Promise<void>
  delete(key: string): Promise<void>
  multiDelete(keys: readonly string[]): Promise<void>
}

/**
 * Creates a plug-in's own storage, or the plain one that all plug-ins share. Writes to the same key run one after
 * another, and reading a value waits for earlier writes to its key.
 */
export function createStorage(where: {namespace: string} | 'plain'): JsonStorage {
  const namespace = where === 'plain' ? '' : where.namespace
  const getStringStorage = () => (where === 'plain' ? plainStorage : namespacedAsyncStorage(namespace))
  const getTaskName = (key: string) => `${namespace}/${key}`
  const enqueue = (key: string, work: () => Promise<void>) => runInSequence(getTaskName(key), work)

  const read = async (key: string) => parseStored(await getStringStorage().getItem(key))
  async function write(key: string, value: unknown) {
    const text = JSON.stringify(value)
    if (text === undefined) throw new Error(`Can't store undefined under ${key}. Remove the key instead`)
    await getStringStorage().setItem(key, text)
  }
  async function updateValue(key: string, change: Change) {
    if (typeof change === 'string') return write(key, change)
    const stored = await read(key)
    return write(key, applyChange(stored, change))
  }
  const remove = (key: string) => enqueue(key, () => getStringStorage().removeItem(key))

  return {
    async get<T>(key: string) {
      await waitForTasks([getTaskName(key)])
      return (await read(key)) as T | null
    },
    async multiGet(keys) {
      await waitForTasks(keys.map(getTaskName))
      const pairs = await getStringStorage().multiGet(keys)
      return Object.fromEntries(pairs.map(([key, text]) => [key, parseStored(text)]))
    },
    getAll: () => getStringStorage().getAllKeys(),
    save: (key, value) => enqueue(key, () => write(key, value)),
    update: (key, change) => enqueue(key, () => updateValue(key, change)),
    delete: remove,
    async multiDelete(keys) {
      await Promise.all(keys.map(remove))
    },
  }
}

function applyChange(stored: unknown, change: Exclude<Change, string>): unknown {
  if (typeof change === 'function') return change(stored)
  const storedFields = typeof stored === 'object' ? stored : {}
  return {...storedFields, ...change}
}

function parseStored(text: string | null): unknown {
  try {
    return text ? JSON.parse(text) : null
  } catch {
    return null
  }
}
