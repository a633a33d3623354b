import {expect, test} from 'vitest'
import {getInsightButtonTarget} from './getInsightButtonTarget'

const editionWithoutOffers = {supportFree: false, enabledSupportBuy: false}

test('opens the plan hub instead of a purchase for several cameras, in an edition without purchases', () => {
  const target = getInsightButtonTarget({kind: 'buyMultiDevice'}, 'x', editionWithoutOffers)
  expect(target).toEqual({route: 'vipStrategyMyServiceDetail'})
})

test("opens the camera's screen instead of a free plan, in an edition without free plans", () => {
  const camera = {deviceId: 'camera', multiViewNum: 1}
  const target = getInsightButtonTarget({kind: 'free', camera}, 'x', editionWithoutOffers)
  expect(target).toEqual({
    route: 'vipStrategyServiceDetail',
    params: {deviceId: 'camera', enter_from: 'x'},
    how: 'push',
  })
})
