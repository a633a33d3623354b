import type {NamespacedStorage} from './namespacedAsyncStorage'
import {plainStorage} from './plainStorage'
import {runInSequence} from './runInSequence'

/**
 * Emulates a namespace in the plain storage by keeping a list of its keys. The keys get no prefix, so they must be
 * unique across namespaces.
 */
export function createEmulatedStorage(namespace: string): NamespacedStorage {
  const listKey = `${namespace}_keys`

  async function getAllKeys(): Promise<string[]> {
    const json = await plainStorage.getItem(listKey)
    return JSON.parse(json || '[]')
  }
  const updateKeyList = (change: (keys: string[]) => string[]) =>
    runInSequence(listKey, async () => {
      const keys = await getAllKeys()
      return plainStorage.setItem(listKey, JSON.stringify(change(keys)))
    })
  const addToKeyList = (key: string) => updateKeyList(keys => [...new Set([...keys, key])])

  async function setItem(key: string, text: string) {
    await plainStorage.setItem(key, text)
    await addToKeyList(key)
  }
  async function mergeItem(key: string, text: string) {
    await plainStorage.mergeItem(key, text)
    await addToKeyList(key)
  }
  async function removeItem(key: string) {
    await plainStorage.removeItem(key)
    await updateKeyList(keys => keys.filter(listed => listed !== key))
  }
  async function multiRemove(keys: readonly string[]) {
    await Promise.all(keys.map(removeItem))
  }

  return {
    getItem: plainStorage.getItem,
    multiGet: plainStorage.multiGet,
    getAllKeys,
    setItem,
    mergeItem,
    removeItem,
    async multiSet(pairs) {
      await Promise.all(pairs.map(([key, text]) => setItem(key, text)))
    },
    async multiMerge(pairs) {
      await Promise.all(pairs.map(([key, text]) => mergeItem(key, text)))
    },
    multiRemove,
    async clear() {
      const keys = await getAllKeys()
      return multiRemove(keys)
    },
  }
}
