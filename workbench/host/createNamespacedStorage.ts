type Callback<T = unknown> = (errors: null, result?: T) => void

/** Creates the host's key-value storage, in which each plug-in has its own namespace. */
export function createNamespacedStorage(storage: Storage) {
  const getStorageKey = (namespace: string, key = '') => `MVAsyncStorage/${namespace}/${key}`
  const getKeys = (namespace: string) =>
    Object.keys(storage)
      .filter(key => key.startsWith(getStorageKey(namespace)))
      .map(key => key.slice(getStorageKey(namespace).length))
  const callLater = (answer: () => void) => void Promise.resolve().then(answer)

  return {
    multiGet(namespace: string, keys: string[], done: Callback<[string, string | null][]>) {
      callLater(() =>
        done(
          null,
          keys.map(key => [key, storage.getItem(getStorageKey(namespace, key))]),
        ),
      )
    },
    multiSet(namespace: string, pairs: [string, string][], done: Callback) {
      for (const [key, value] of pairs) storage.setItem(getStorageKey(namespace, key), value)
      callLater(() => done(null))
    },
    multiMerge(namespace: string, pairs: [string, string][], done: Callback) {
      for (const [key, value] of pairs) {
        const stored = JSON.parse(storage.getItem(getStorageKey(namespace, key)) ?? '{}')
        storage.setItem(getStorageKey(namespace, key), JSON.stringify({...stored, ...JSON.parse(value)}))
      }
      callLater(() => done(null))
    },
    multiRemove(namespace: string, keys: string[], done: Callback) {
      for (const key of keys) storage.removeItem(getStorageKey(namespace, key))
      callLater(() => done(null))
    },
    clear(namespace: string, done: Callback) {
      for (const key of getKeys(namespace)) storage.removeItem(getStorageKey(namespace, key))
      callLater(() => done(null))
    },
    getAllKeys(namespace: string, done: Callback<string[]>) {
      callLater(() => done(null, getKeys(namespace)))
    },
  }
}
