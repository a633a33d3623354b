import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {beforeEach, expect, test} from 'vitest'
import {MONTH} from '../goods/durations'
import {fetchFormattedGoods, GetUpgradeGoodList, getBatchConsumerGoods, getCountryRights} from './goods'

/** Takes three camera slots, as one of the cameras has two lenses. */
const deviceList = [{...sampleCameras.withTwoLenses, isMultiCamera: 'true' as const}, sampleCameras.withPlan]
const NEEDED_SLOTS = 3

beforeEach(() => void simulatePhone())

test('decodes offers in every encoding that the server uses', async () => {
  // The simulated server uses the next encoding for each response.
  for (const encoding of ['plain', 'gzip', 'zlib', 'raw']) {
    const offers = await getBatchConsumerGoods({goodsType: ['vipStrategy', 'aiInsightStrategy'], deviceList})
    expect(offers, encoding).toMatchObject({
      vipStrategy: {totalChannelNum: NEEDED_SLOTS},
      aiInsightStrategy: {totalChannelNum: NEEDED_SLOTS},
    })
  }
})

test('returns only offers with enough camera slots, unless the caller wants all of them', async () => {
  const getSlots = ({goodsList}: Awaited<ReturnType<typeof fetchFormattedGoods>>) =>
    new Set(goodsList.map(({allowDeviceNumber}) => allowDeviceNumber))
  expect(getSlots(await fetchFormattedGoods({deviceList}))).toEqual(new Set([4, 10]))
  const allOffers = await fetchFormattedGoods({deviceList, needFilterMultiView: false})
  expect(getSlots(allOffers)).toEqual(new Set([1, 2, 4, 10]))
})

test('returns the upgrades for at least the requested number of cameras, with their prices', async () => {
  const request = {grade: 'Basic', serviceTime: MONTH, allowDeviceNumber: 2}
  const upgrades = await GetUpgradeGoodList({...request, upgradeType: 'devChannelNum'})
  const offers = upgrades.map(({allowDeviceNumber, price}) => ({
    cameras: allowDeviceNumber,
    price: Number(price.displayPrice),
  }))
  // The simulated server sells monthly Basic plans for 1, 2, 4 and 10 cameras, at these prices.
  expect(offers).toEqual([
    {cameras: 2, price: 8.98},
    {cameras: 4, price: 14.97},
    {cameras: 10, price: 29.94},
  ])
})

test('returns the benefits and the cheapest offers by grade', async () => {
  const {rightsList, cheapList} = await getCountryRights({cheapType: 'all'})
  expect(rightsList.map(({level}) => level)).toEqual(['Entry', 'Basic', 'Plus', 'Pro'])
  expect(cheapList[0]).toMatchObject({grade: 'Entry', currency: 'US$'})
})
