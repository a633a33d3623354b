import {session} from '@app/runtime/session'
import {ONE_DAY} from '@app/services/base/cacheList'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {dispatch, readStore} from './appModel'
import {caches, clearExpiredCaches} from './caches'

const NOW = 1e12

beforeEach(() => {
  vi.useFakeTimers({now: NOW})
  Object.assign(session, {userId: '42'})
})
afterEach(() => vi.useRealTimers())

test('treats a missing channel, channel -1 and channel 0 as the same camera', () => {
  caches.deviceMiddleStoreNew.write({deviceId: 'camera', channelId: '-1'}, {data: 'buy'})
  expect(caches.deviceMiddleStoreNew.read({deviceId: 'camera', channelId: ''})?.data).toBe('buy')
  expect(caches.deviceMiddleStoreNew.read({deviceId: 'camera', channelId: '0'})?.data).toBe('buy')
})

test("keeps the fields of an entry that aren't passed", () => {
  const camera = {deviceId: 'camera', channelId: '0'}
  caches.deviceMiddleStoreNew.write(camera, {data: 'buy'})
  caches.deviceMiddleStoreNew.write(camera, {otherInfo: {freeInfo: 1}})
  expect(caches.deviceMiddleStoreNew.read(camera)).toEqual({
    key: 'camera_0__42',
    updateTime: NOW,
    data: 'buy',
    otherInfo: {freeInfo: 1},
  })
})

test.each([
  [
    'about a camera',
    {
      write: () => caches.deviceMiddleStoreNew.write({deviceId: 'camera'}, {data: 'buy'}),
      read: () => caches.deviceMiddleStoreNew.read({deviceId: 'camera'}),
    },
  ],
  [
    'about the user',
    {write: () => caches.GuideFlagStore.write({data: false}), read: () => caches.GuideFlagStore.read()},
  ],
  [
    'with the first page of a list',
    {
      write: () => caches.servicePlanHubCache.write({strategies: []}),
      read: () => caches.servicePlanHubCache.read(),
    },
  ],
])('hides an entry %s from other users', (_case, {write, read}) => {
  write()
  expect(read()).toBeDefined()
  Object.assign(session, {userId: '43'})
  expect(read()).toBeUndefined()
})

/** Stores entries of different ages in these lists, removes the expired ones, and returns the keys of all others. */
function clearAndGetKeys(name: 'deviceStrategyStore' | 'deviceFreeInfoStore' | 'applePayRenewRemindModalStore') {
  dispatch.dataCache.update({
    [name]: [
      {key: '14 days', updateTime: NOW - 14 * ONE_DAY},
      {key: 'over 14 days', updateTime: NOW - 14 * ONE_DAY - 1},
      {key: '31 days', updateTime: NOW - 31 * ONE_DAY},
      {key: 'over 31 days', updateTime: NOW - 31 * ONE_DAY - 1},
      {key: 'unknown age'},
    ],
  })
  clearExpiredCaches()
  return readStore().dataCache[name].map(({key}) => key)
}

test("removes a camera's plans after 31 days", () => {
  expect(clearAndGetKeys('deviceStrategyStore')).toEqual(['14 days', 'over 14 days', '31 days'])
})

test("removes a camera's free plans after 14 days", () => {
  expect(clearAndGetKeys('deviceFreeInfoStore')).toEqual(['14 days'])
})

test('never removes the record that the user has seen a reminder', () => {
  const keys = clearAndGetKeys('applePayRenewRemindModalStore')
  expect(keys).toEqual(['14 days', 'over 14 days', '31 days', 'over 31 days', 'unknown age'])
})
