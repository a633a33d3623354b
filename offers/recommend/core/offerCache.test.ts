import {signIn} from '@app/workbench/test/signIn'
import {beforeEach, expect, test} from 'vitest'
import {cacheOffers, getCachedOffers} from './offerCache'

const camera = {deviceId: 'camera1', channelId: '0', productId: 'p'}
const otherCamera = {...camera, deviceId: 'camera2'}
const otherLens = {...camera, channelId: '1'}

beforeEach(async () => {
  await signIn()
  cacheOffers('DeviceServiceListBannerStoreNew', camera, ['plan'])
})

test('returns the cached offers of a camera', () => {
  cacheOffers('DeviceServiceListBannerStoreNew', otherCamera, ['other plan'])
  expect(getCachedOffers('DeviceServiceListBannerStoreNew', camera)).toMatchObject({payload: ['plan']})
})

test('returns the only offer of a card', () => {
  cacheOffers('PetCareReplayChargeInfoList', camera, {price: 1})
  expect(getCachedOffers('PetCareReplayChargeInfoList', camera)).toMatchObject({payload: {price: 1}})
})

test.each([
  ['camera', 'DeviceServiceListBannerStoreNew', otherCamera],
  ['lens', 'DeviceServiceListBannerStoreNew', otherLens],
  ['view', 'DeviceServiceTab', camera],
] as const)('returns no offers of another %s', (_case, list, camera) => {
  expect(getCachedOffers(list, camera)).toBeUndefined()
})

test('returns no offers of another user', async () => {
  // Each call signs in a new user.
  await signIn()
  expect(getCachedOffers('DeviceServiceListBannerStoreNew', camera)).toBeUndefined()
})
