import {createNamespacedStorage} from '@app/workbench/host/createNamespacedStorage'
import {NativeModules} from 'react-native'
import {expect, test} from 'vitest'
import {namespacedAsyncStorage} from './namespacedAsyncStorage'

test.each([
  ['with native', () => createNamespacedStorage(localStorage)],
  ['without', () => undefined],
])('keeps bulk changes in their namespace on a host %s namespaces', async (_case, module) => {
  localStorage.clear()
  NativeModules.MVAsyncStorage = module()
  const scenes = namespacedAsyncStorage('scenes')
  const other = namespacedAsyncStorage('other')
  await other.setItem('theirs', '1')
  await scenes.multiSet([
    ['guides', '{"home":true}'],
    ['frame', '2'],
  ])
  await scenes.mergeItem?.('guides', '{"log":true}')
  await scenes.mergeItem?.('places', '{"x":1}')
  await scenes.multiRemove(['frame'])
  expect(await scenes.getAllKeys()).toEqual(['guides', 'places'])
  expect(await scenes.getItem('guides')).toBe('{"home":true,"log":true}')
  await scenes.clear()
  expect(await scenes.getAllKeys()).toEqual([])
  expect(await other.getItem('theirs')).toBe('1')
})
