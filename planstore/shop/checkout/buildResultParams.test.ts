import {expect, test} from 'vitest'
import {toGoods} from '../../core/goods/toGoods'
import type {BuyInfo} from '../../core/goods/types'
import {buildResultParams} from './buildResultParams'

const newOffer = toGoods({goodsId: 7, grade: 'Plus'})
const oldPlan = {
  endTime: 9,
  bindDeviceNum: 1,
  bindDeviceNumber: 1,
  virtualCamera: 2,
  grade: 'Basic',
  rightsList: ['many benefits'],
}
const upgrade: BuyInfo = {
  buyType: 'upgrade',
  priceInfo: {finalPrice: 1, zeroOrderFlag: false},
  modifyGoodsInfo: {strategyId: 5, orderNo: '9005'},
}

test('passes only the type of an upgrade outside the App Store to the result screen', () => {
  expect(buildResultParams(upgrade, newOffer, oldPlan)).toEqual({buyType: 'upgrade'})
})

test.each([
  ['a downgrade', {buyType: 'downgrade'}],
  ['an App Store plan that keeps its grade', {iosGradeModifyType: 'same'}],
] as const)('passes the new plan, with the end date and cameras of the old one, for %s', (_case, change) => {
  const params = buildResultParams({...upgrade, ...change}, newOffer, oldPlan)
  expect(params.goods).toMatchObject({
    goodsId: 7,
    chargeType: 'vipStrategy',
    grade: 'Plus',
    endTime: 9,
    bindDeviceNumber: 1,
    virtualCamera: 2,
  })
})

test('passes the old plan without its cameras and benefits for an App Store plan that changes its grade', () => {
  // The new plan is a second subscription, and now covers the cameras. The user still has to cancel the old one.
  expect(buildResultParams({...upgrade, iosGradeModifyType: 'differ'}, newOffer, oldPlan)).toEqual({
    buyType: 'upgrade',
    type: 'iosModifyDiffLevel',
    goods: {
      strategyId: 5,
      orderNo: '9005',
      grade: 'Basic',
      endTime: 9,
      bindDeviceNum: 0,
      bindDeviceNumber: 0,
      virtualCamera: 0,
    },
  })
})
