import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {cacheOffers, getCachedOffers} from './offerCache'

const camera = {deviceId: 'd1', channelId: '0', productId: 'p'}

test('caches offers separately for each list, camera, lens and user', async () => {
  await signIn()
  const list = 'DeviceServiceListBannerStoreNew'
  cacheOffers(list, {...camera, deviceId: 'd2'}, ['of d2'])
  cacheOffers(list, camera, ['of d1'])
  cacheOffers('PetCareReplayChargeInfoList', camera, {price: 1})
  expect(getCachedOffers(list, camera)).toMatchObject({payload: ['of d1']})
  expect(getCachedOffers('PetCareReplayChargeInfoList', camera)).toMatchObject({payload: {price: 1}})
  expect(getCachedOffers('PetCareStorageChargeInfoList', camera)).toBeUndefined()
  expect(getCachedOffers(list, {...camera, channelId: '1'})).toBeUndefined()
  await signIn()
  expect(getCachedOffers(list, camera)).toBeUndefined()
})
