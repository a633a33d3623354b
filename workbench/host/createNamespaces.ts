type Done<T = unknown> = (errors: null, result?: T) => void

/** Creates the host's key-value storage, in which each plug-in has its own namespace. */
export function createNamespaces(storage: Storage) {
  const place = (namespace: string, key = '') => `MVAsyncStorage/${namespace}/${key}`
  const keysOf = (namespace: string) =>
    Object.keys(storage)
      .filter(key => key.startsWith(place(namespace)))
      .map(key => key.slice(place(namespace).length))
  const later = (answer: () => void) => void Promise.resolve().then(answer)

  return {
    multiGet(namespace: string, keys: string[], done: Done<[string, string | null][]>) {
      later(() =>
        done(
          null,
          keys.map(key => [key, storage.getItem(place(namespace, key))]),
        ),
      )
    },
    multiSet(namespace: string, pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) storage.setItem(place(namespace, key), value)
      later(() => done(null))
    },
    multiMerge(namespace: string, pairs: [string, string][], done: Done) {
      for (const [key, value] of pairs) {
        const stored = JSON.parse(storage.getItem(place(namespace, key)) ?? '{}')
        storage.setItem(place(namespace, key), JSON.stringify({...stored, ...JSON.parse(value)}))
      }
      later(() => done(null))
    },
    multiRemove(namespace: string, keys: string[], done: Done) {
      for (const key of keys) storage.removeItem(place(namespace, key))
      later(() => done(null))
    },
    clear(namespace: string, done: Done) {
      for (const key of keysOf(namespace)) storage.removeItem(place(namespace, key))
      later(() => done(null))
    },
    getAllKeys(namespace: string, done: Done<string[]>) {
      later(() => done(null, keysOf(namespace)))
    },
  }
}
