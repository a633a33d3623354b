import {session} from '@app/runtime/session'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {keepOffers, recall} from './offerCache'

const camera = {deviceId: 'd1', channelId: '0', productId: 'p'}
const signIn = async () => {
  simulatePhone()
  await session.refresh()
}

test('caches offers separately for each list, camera, lens and user', async () => {
  await signIn()
  const list = 'DeviceServiceListBannerStoreNew'
  keepOffers(list, {...camera, deviceId: 'd2'}, ['of d2'])
  keepOffers(list, camera, ['of d1'])
  keepOffers('PetCareReplayChargeInfoList', camera, {price: 1})
  expect(recall(list, camera)).toMatchObject({payload: ['of d1']})
  expect(recall('PetCareReplayChargeInfoList', camera)).toMatchObject({payload: {price: 1}})
  expect(recall('PetCareStorageChargeInfoList', camera)).toBeUndefined()
  expect(recall(list, {...camera, channelId: '1'})).toBeUndefined()
  await signIn()
  expect(recall(list, camera)).toBeUndefined()
})
