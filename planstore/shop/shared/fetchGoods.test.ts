/*
 * Checks which entries `fetchGoods` leaves in the cache, using a simulated phone whose network can
 * be cut. The helper puts a prefix into the keys, so that a test can tell the entries of separate
 * requests apart.
 */
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {readStore} from '../../core/appModel'
import {fetchGoods} from './fetchGoods'

/** Fetches the offers of both kinds of plans, and caches them with this prefix in their keys. */
const fetchOffers = (cachePrefix: string) =>
  fetchGoods({
    chargeTypes: ['vipStrategy', 'aiInsightStrategy'],
    devices: [sampleCameras.withPlan],
    getCacheKey: type => `${cachePrefix}_${type}`,
  })
const getCachedLists = () => readStore().vasGoodsDataCache.storedGoodsList

test('caches the offers of two simultaneous requests', async () => {
  await signIn()
  // Two prefixes and two types make four distinct keys, so an update that replaced the other
  // request's entries would be noticed.
  const [first, second] = await Promise.all([fetchOffers('first'), fetchOffers('second')])
  expect(first.vipStrategy?.groupItems, 'a group per grade').toHaveLength(4)
  expect(getCachedLists()).toMatchObject({
    first_vipStrategy: first.vipStrategy,
    first_aiInsightStrategy: first.aiInsightStrategy,
    second_vipStrategy: second.vipStrategy,
    second_aiInsightStrategy: second.aiInsightStrategy,
  })
})

test('keeps the cached offers if a later request fails', async () => {
  const phone = await signIn()
  const {vipStrategy} = await fetchOffers('camera')
  // Goes offline only after the first response has been cached. The second request uses the same
  // keys, so it could damage those entries.
  phone.set({network: 'none'})
  await expect(fetchOffers('camera')).rejects.toMatchObject({code: -1})
  expect(getCachedLists()).toMatchObject({camera_vipStrategy: vipStrategy})
})
