import {withTimeout} from '../utils/timing'
import type {NamespacedStorage, TextPairs} from './namespacedAsyncStorage'

/** Timeout in milliseconds for calls to the host's storage, as the host may never respond. */
const TIMEOUT_MS = 10_000

interface NativeError {
  message: string
  key?: string
}
type StorageCallback<T = unknown> = (errors?: NativeError | NativeError[] | null, result?: T) => void
type StoredPairs = [key: string, text: string | null][]

/** The host's storage module, which supports namespaces. */
interface MVAsyncStorage {
  multiGet(namespace: string, keys: string[], done: StorageCallback<StoredPairs>): void
  multiSet(namespace: string, pairs: TextPairs, done: StorageCallback): void
  multiMerge?(namespace: string, pairs: TextPairs, done: StorageCallback): void
  multiRemove(namespace: string, keys: readonly string[], done: StorageCallback): void
  clear(namespace: string, done: StorageCallback): void
  getAllKeys(namespace: string, done: StorageCallback<string[]>): void
}

/** Creates the string storage of a namespace in the host's storage. */
export function createHostStorage(host: MVAsyncStorage, namespace: string): NamespacedStorage {
  async function multiSet(pairs: TextPairs) {
    await callStorage(done => host.multiSet(namespace, pairs, done))
  }
  async function multiMerge(pairs: TextPairs) {
    await callStorage(done => host.multiMerge?.(namespace, pairs, done))
  }
  async function multiRemove(keys: readonly string[]) {
    await callStorage(done => host.multiRemove(namespace, keys, done))
  }
  const storage: NamespacedStorage = {
    async getItem(key) {
      const pairs = await callStorage<StoredPairs>(done => host.multiGet(namespace, [key], done))
      const text = pairs?.[0]?.[1]
      // An empty text isn't valid JSON, so treat it as missing.
      return text || null
    },
    setItem: (key, text) => multiSet([[key, text]]),
    removeItem: key => multiRemove([key]),
    async getAllKeys() {
      const keys = await callStorage<string[]>(done => host.getAllKeys(namespace, done))
      return keys ?? []
    },
    /** Unlike `getItem`, returns null for a value that can't be read, so that the others aren't lost. */
    async multiGet(keys) {
      const texts = await loadInBatch(host, namespace, keys)
      return keys.map(key => [key, texts.get(key) ?? null])
    },
    multiSet,
    multiRemove,
    async clear() {
      await callStorage(done => host.clear(namespace, done))
    },
  }
  if (!host.multiMerge) return storage
  return {...storage, multiMerge, mergeItem: (key, text) => multiMerge([[key, text]])}
}

/** Converts a call with a callback to a promise. If the host reports several errors, rejects with the first one. */
function callStorage<T>(call: (done: StorageCallback<T>) => void): Promise<T | undefined> {
  const answer = new Promise<T | undefined>((resolve, reject) => {
    call((errors, result) => {
      const error = Array.isArray(errors) ? errors[0] : errors
      if (error) reject(Object.assign(new Error(error.message), {key: error.key}))
      else resolve(result)
    })
  })
  return withTimeout(TIMEOUT_MS, answer, 'Storage access')
}

type TextsByKey = Map<string, string | null>

/** Keys that will be read in one call to the host, and the result of that call. */
interface Batch {
  keys: Set<string>
  texts: Promise<TextsByKey>
}

/** Batches that can still take more keys, by namespace. */
const openBatches = new Map<string, Batch>()

/**
 * Reads values. The first read in a tick opens a batch, later ones add their keys to it, and at the end of the tick, all
 * are read in one call to the host.
 */
function loadInBatch(host: MVAsyncStorage, namespace: string, keys: readonly string[]): Promise<TextsByKey> {
  const batch = openBatches.get(namespace) ?? openBatch(host, namespace)
  for (const key of keys) batch.keys.add(key)
  return batch.texts
}

function openBatch(host: MVAsyncStorage, namespace: string): Batch {
  const keys = new Set<string>()
  async function closeAndLoad(): Promise<TextsByKey> {
    await endOfTick()
    openBatches.delete(namespace)
    return loadTexts(host, namespace, [...keys])
  }
  const batch = {keys, texts: closeAndLoad()}
  openBatches.set(namespace, batch)
  return batch
}

const endOfTick = (): Promise<void> => Promise.resolve()

/** Reads values in one call to the host. Those that can't be read are missing from the result. */
function loadTexts(host: MVAsyncStorage, namespace: string, keys: string[]): Promise<TextsByKey> {
  const answer = new Promise<TextsByKey>(resolve => {
    host.multiGet(namespace, keys, (_errors, pairs) => resolve(new Map(pairs)))
  })
  return withTimeout(TIMEOUT_MS, answer).catch(() => new Map())
}
