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
const buildOrder = (offer: Offer, newFreeConfigFlag: boolean) =>
  buildOfferOrder(offer, {device, enterFrom: '', newFreeConfigFlag, appStore})

test.each([
  ['the free period with `newFreeConfigFlag`', true, freePeriod],
  ['the paid period without `newFreeConfigFlag`', false, paidPeriod],
])('describes a trial in the App Store by %s', (_case, newFreeConfigFlag, trialData) => {
  expect(buildOrder(createTrial({}), newFreeConfigFlag)).toMatchObject({device, otherInfo: {trialData}})
})

test.each([
  ['with `newFreeConfigFlag`', true, {ordersOrigin: 'free', ...appStore}],
  ['without `newFreeConfigFlag`', false, {}],
])("requests a trial's App Store discount %s", (_case, newFreeConfigFlag, ApplePromotion) => {
  const trial = createTrial({iosDiscountType: 'promotional'})
  expect(buildOrder(trial, newFreeConfigFlag).otherInfo).toHaveProperty('ApplePromotion', ApplePromotion)
})

test('marks the order of a promotion', () => {
  const otherInfo = {promoteFlag: true, promoteScene: 'FREE_SCENE_WITH_DIF_FACE'}
  expect(buildOrder(createPromotion({}), true)).toEqual({device, otherInfo})
})

test.each([
  ['promotional', {appleOfferCode: 'code', ...appStore}],
  ['referrals', {...appStore, needIdentifier: false}],
])('adds the fields of a promotion with the App Store discount "%s"', (iosDiscountType, ApplePromotion) => {
  const promotion = createPromotion({iosDiscountType})
  expect(buildOrder(promotion, true).otherInfo).toHaveProperty('ApplePromotion', ApplePromotion)
})
