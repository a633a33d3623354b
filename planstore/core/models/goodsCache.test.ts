import {expect, test} from 'vitest'
import {type GoodsCacheState, vasGoodsDataCache} from './goodsCache'

const {state: emptyCache, reducers} = vasGoodsDataCache
const response = {groupItems: []}

/** Caches the offers for a camera, as opening its shop does. */
const openShop = (cache: GoodsCacheState, camera: string) =>
  reducers.keep(cache, {[`user_vipStrategy_${camera}`]: response, [`user_aiInsightStrategy_${camera}`]: response})

const getKeys = ({storedGoodsList}: GoodsCacheState) => Object.keys(storedGoodsList ?? {})

test('keeps the offers of the ten cameras whose shop was opened last', () => {
  const tenCameras = ['c1', 'c2', 'c3', 'c4', 'c5', 'c6', 'c7', 'c8', 'c9', 'c10']
  const reopened = 'c1'
  const added = 'c11'
  const keys = getKeys([...tenCameras, reopened, added].reduce(openShop, emptyCache))
  // The shop for c2 is the one that was opened longest ago.
  const keptCameras = ['c3', 'c4', 'c5', 'c6', 'c7', 'c8', 'c9', 'c10', reopened, added]
  expect(keys.filter(key => key.includes('vip'))).toEqual(keptCameras.map(camera => `user_vipStrategy_${camera}`))
  expect(keys.filter(key => key.includes('aiInsight'))).toHaveLength(10)
})

test('keeps the offers of every user that are not for a single camera', () => {
  const general = {user_vipStrategy: response, other_user_vipStrategy: response}
  const cameras = Array.from({length: 11}, (_, index) => `c${index}`)
  const cache = cameras.reduce(openShop, reducers.keep(emptyCache, general))
  expect(getKeys(cache)).toEqual(expect.arrayContaining(Object.keys(general)))
})
