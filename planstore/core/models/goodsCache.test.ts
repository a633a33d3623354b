import {expect, test} from 'vitest'
import {type GoodsCacheState, vasGoodsDataCache} from './goodsCache'

const {state: emptyCache, reducers} = vasGoodsDataCache
const response = {groupItems: []}

/** Caches the offers for a camera, as opening its shop does. */
const openShop = (cache: GoodsCacheState, camera: string) =>
  reducers.keep(cache, {[`user_vipStrategy_${camera}`]: response, [`user_aiInsightStrategy_${camera}`]: response})

const getKeys = ({storedGoodsList}: GoodsCacheState) => Object.keys(storedGoodsList ?? {})

test('keeps the offers of the ten cameras whose shop was opened last', () => {
  // The shop for c1 is opened a second time.
  const opened = ['c1', 'c2', 'c3', 'c4', 'c5', 'c6', 'c7', 'c8', 'c9', 'c10', 'c1', 'c11', 'c12']
  const keys = getKeys(opened.reduce(openShop, emptyCache))
  const tenNewest = ['c4', 'c5', 'c6', 'c7', 'c8', 'c9', 'c10', 'c1', 'c11', 'c12']
  expect(keys.filter(key => key.includes('vip'))).toEqual(tenNewest.map(camera => `user_vipStrategy_${camera}`))
  expect(keys.filter(key => key.includes('aiInsight'))).toHaveLength(10)
})

test('keeps the offers of every user that are not for a single camera', () => {
  const general = {user_vipStrategy: response, other_user_vipStrategy: response}
  const cameras = Array.from({length: 11}, (_, index) => `c${index}`)
  const cache = cameras.reduce(openShop, reducers.keep(emptyCache, general))
  expect(getKeys(cache)).toEqual(expect.arrayContaining(Object.keys(general)))
})
