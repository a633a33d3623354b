import {session} from '@app/runtime/session'
import {ONE_DAY} from '@app/services/base/cacheList'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {dispatch, readStore} from './appModel'
import {caches, clearExpiredCaches} from './caches'

beforeEach(() => {
  vi.useFakeTimers({now: 1e12})
  Object.assign(session, {userId: '42'})
})
afterEach(() => vi.useRealTimers())

test('finds a cached entry under any form of its channel ID, but only for the same user', () => {
  caches.deviceMiddleStoreNew.write({deviceId: 'camera', channelId: '-1'}, {data: 'buy'})
  caches.deviceMiddleStoreNew.write({deviceId: 'camera', channelId: '0'}, {otherInfo: {freeInfo: 1}})
  expect(caches.deviceMiddleStoreNew.read({deviceId: 'camera', channelId: ''})).toEqual({
    key: 'camera_0__42',
    updateTime: 1e12,
    data: 'buy',
    otherInfo: {freeInfo: 1},
  })
  caches.GuideFlagStore.write({data: false})
  expect(caches.GuideFlagStore.read()?.data).toBe(false)
  caches.servicePlanHubCache.write({strategies: [1]})

  Object.assign(session, {userId: '43'})
  expect(caches.deviceMiddleStoreNew.read({deviceId: 'camera', channelId: '0'})).toBeUndefined()
  expect(caches.GuideFlagStore.read()).toBeUndefined()
  expect(caches.servicePlanHubCache.read()).toBeUndefined()
})

test('removes old responses, but not the records of what the user has seen', () => {
  const written = (days: number, more = 0) => ({key: `${days}+${more}`, updateTime: Date.now() - days * ONE_DAY - more})
  dispatch.dataCache.update({
    deviceStrategyStore: [written(31), written(31, 1), {key: 'no time'}],
    deviceFreeInfoStore: [written(14), written(14, 1)],
    applePayRenewRemindModalStore: [written(999)],
  })
  clearExpiredCaches()
  const {deviceStrategyStore, deviceFreeInfoStore, applePayRenewRemindModalStore} = readStore().dataCache
  const keys = [deviceStrategyStore, deviceFreeInfoStore, applePayRenewRemindModalStore].map(list =>
    list.map(({key}) => key),
  )
  expect(keys).toEqual([['31+0'], ['14+0'], ['999+0']])
})
