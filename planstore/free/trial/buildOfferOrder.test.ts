import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {parseTrial} from '../../core/goods/parseTrial'
import {toGoods} from '../../core/goods/toGoods'
import type {Offer} from '../types'
import {buildOfferOrder} from './buildOfferOrder'

const freePeriod = {level: 'Basic', serviceTime: MONTH, channelNum: 1}
const paidPeriod = {level: 'Plus', serviceTime: YEAR, channelNum: 2}
const createTrial = (fields: {iosDiscountType?: string}) =>
  parseTrial({...fields, specObject: paidPeriod, firstFreeSpecObject: freePeriod})
const createPromotion = (fields: {iosDiscountType?: string}) =>
  toGoods({...fields, promoteFlag: '1', appleOfferCode: 'code'})

const device = {deviceId: 'camera'}
const appStore = {supportApplePromotion: true, isNewAppleId: true}
/** With `newFreeConfigFlag`, the server wants App Store orders to describe a trial's free period, not the paid one. */
const buildOrder = (offer: Offer, {newFreeConfigFlag} = {newFreeConfigFlag: true}) =>
  buildOfferOrder(offer, {device, enterFrom: '', newFreeConfigFlag, appStore})

test.each([
  ['the free period with `newFreeConfigFlag`', {newFreeConfigFlag: true, trialData: freePeriod}],
  ['the paid period without `newFreeConfigFlag`', {newFreeConfigFlag: false, trialData: paidPeriod}],
])('describes a trial in the App Store by %s', (_case, {newFreeConfigFlag, trialData}) => {
  expect(buildOrder(createTrial({}), {newFreeConfigFlag})).toMatchObject({device, otherInfo: {trialData}})
})

const discountedTrial = createTrial({iosDiscountType: 'promotional'})

test("describes a trial's App Store discount with `newFreeConfigFlag`", () => {
  const {otherInfo} = buildOrder(discountedTrial, {newFreeConfigFlag: true})
  expect(otherInfo).toHaveProperty('ApplePromotion', {ordersOrigin: 'free', ...appStore})
})

test("requests a trial's App Store discount by an empty `ApplePromotion` without `newFreeConfigFlag`", () => {
  const {otherInfo} = buildOrder(discountedTrial, {newFreeConfigFlag: false})
  expect(otherInfo).toHaveProperty('ApplePromotion', {})
})

test('marks the order of a promotion', () => {
  // The order names the scene for which the promotion was requested.
  const otherInfo = {promoteFlag: true, promoteScene: 'FREE_SCENE_WITH_DIF_FACE'}
  expect(buildOrder(createPromotion({}))).toEqual({device, otherInfo})
})

test.each([
  ['promotional', {appleOfferCode: 'code', ...appStore}],
  ['referrals', {...appStore, needIdentifier: false}],
])('describes the App Store discount "%s" of a promotion', (iosDiscountType, ApplePromotion) => {
  const {otherInfo} = buildOrder(createPromotion({iosDiscountType}))
  expect(otherInfo).toHaveProperty('ApplePromotion', ApplePromotion)
})
