import {createNamespacedStorage} from '@app/workbench/host/createNamespacedStorage'
import {NativeModules} from 'react-native'
import {beforeEach, describe, expect, test} from 'vitest'
import {type NamespacedStorage, namespacedAsyncStorage} from './namespacedAsyncStorage'

describe.each([
  ['on a host with namespaces', () => createNamespacedStorage(localStorage)],
  ['on a host without namespaces', () => undefined],
])('%s', (_case, createHostModule) => {
  let storage: NamespacedStorage
  beforeEach(async () => {
    localStorage.clear()
    NativeModules.MVAsyncStorage = createHostModule()
    storage = namespacedAsyncStorage('scenes')
    await storage.multiSet([
      ['guides', '{"home":true}'],
      ['frame', '2'],
    ])
  })

  test('stores several values', async () => {
    expect(await storage.getAllKeys()).toEqual(['guides', 'frame'])
    expect(await storage.getItem('frame')).toBe('2')
  })

  test('merges an object into the stored one', async () => {
    await storage.mergeItem?.('guides', '{"log":true}')
    expect(await storage.getItem('guides')).toBe('{"home":true,"log":true}')
  })

  test('stores a merged object if there was none', async () => {
    await storage.mergeItem?.('places', '{"x":1}')
    expect(await storage.getAllKeys()).toContain('places')
    expect(await storage.getItem('places')).toBe('{"x":1}')
  })

  test('removes several values', async () => {
    await storage.multiRemove(['guides', 'frame'])
    expect(await storage.getAllKeys()).toEqual([])
    expect(await storage.getItem('guides')).toBeNull()
  })

  test('clears only its own namespace', async () => {
    const otherStorage = namespacedAsyncStorage('other')
    await otherStorage.setItem('theirs', '1')
    await storage.clear()
    expect(await storage.getAllKeys()).toEqual([])
    expect(await otherStorage.getItem('theirs')).toBe('1')
  })
})
