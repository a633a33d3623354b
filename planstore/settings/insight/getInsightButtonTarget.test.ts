import {expect, test} from 'vitest'
import {getInsightButtonTarget} from './getInsightButtonTarget'

/** Entry point, which the camera's screen receives, too. */
const enter_from = 'banner'
const editionWithoutPurchases = {supportFree: true, enabledSupportBuy: false}
const editionWithoutFreePlans = {supportFree: false, enabledSupportBuy: true}

test('opens the plan hub instead of a purchase for several cameras, in an edition without purchases', () => {
  const target = getInsightButtonTarget({kind: 'buyMultiDevice'}, enter_from, editionWithoutPurchases)
  expect(target).toEqual({route: 'vipStrategyMyServiceDetail'})
})

test("opens the camera's screen instead of a free plan, in an edition without free plans", () => {
  const camera = {deviceId: 'camera', multiViewNum: 1}
  const target = getInsightButtonTarget({kind: 'free', camera}, enter_from, editionWithoutFreePlans)
  expect(target).toEqual({
    route: 'vipStrategyServiceDetail',
    params: {deviceId: 'camera', enter_from},
    how: 'push',
  })
})
