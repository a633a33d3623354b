import {expect, test} from 'vitest'
import {vasGoodsDataCache} from './goodsCache'

test('keeps the offers of the ten cameras opened last, and the general offers of every user', () => {
  const {state, reducers} = vasGoodsDataCache
  const answer = {groupItems: []}
  const open = (kept: typeof state, camera: number) =>
    reducers.keep(kept, {[`u_1_vipStrategy_c_${camera}`]: answer, [`u_1_aiInsightStrategy_c_${camera}`]: answer})
  const cameras = Array.from({length: 12}, (_, place) => place)
  const start = reducers.keep(state, {u_1_vipStrategy: answer, u_2_vipStrategy: answer})
  // Camera 1 is opened again before the last two.
  const {storedGoodsList} = [...cameras.slice(0, 10), 1, 10, 11].reduce(open, start)
  const kept = Object.keys(storedGoodsList ?? {}).filter(key => !key.includes('aiInsight'))
  expect(kept).toEqual([
    'u_1_vipStrategy',
    'u_2_vipStrategy',
    ...[3, 4, 5, 6, 7, 8, 9, 1, 10, 11].map(camera => `u_1_vipStrategy_c_${camera}`),
  ])
  expect(Object.keys(storedGoodsList ?? {})).toHaveLength(22)
})
