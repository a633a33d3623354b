import {expect, test} from 'vitest'
import {MONTH} from '../../core/goods/durations'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {decideFreeLanding, type FreeLandingFacts} from './decideFreeLanding'

const UNUSED_PLANS = 'vipStrategyUnUsed'
const FREE_TRIAL = 'vipStrategyActivateFreeRenewStrategy'
const UPGRADE = 'vipStrategyUpgradePackageByDeviceNum'
const APP_STORE_UPGRADE = 'vipStrategyUpgraderForChannel'

const trial = parseFreePlans({
  canFree: true,
  freeRenewGoodsList: [{goodsId: 1, salePrice: 5, specObject: {level: 'Plus', serviceTime: MONTH}}],
})
const freeStarterPlan = parseFreePlans({canFree: true, freeGoodsInfo: {specObject: {level: 'STARTER'}}})
const noFreePlans = parseFreePlans({})

const upgradeOffers = {upgradeGoods: [{id: 7}], originalStrategy: {id: 1}}
const appStoreUpgrade = {
  needUpgrade: true,
  upgradeInfo: {strategyId: 2, strategy: {grade: 'Plus'}, deviceList: [], places: 2},
}

/** A camera without a plan, for which there are no offers. */
const noOffers: FreeLandingFacts = {
  paysByApple: false,
  hasPlan: false,
  hasUnused: false,
  freePlans: noFreePlans,
  appStoreUpgrade: {needUpgrade: false},
  upgradeOffers: {},
}

test.each<[string, Partial<FreeLandingFacts>, string]>([
  ['unused plans rather than offers', {hasUnused: true, freePlans: trial, upgradeOffers}, UNUSED_PLANS],
  ['an upgrade rather than a trial', {freePlans: trial, upgradeOffers}, UPGRADE],
  ['a free Starter plan rather than an upgrade', {freePlans: freeStarterPlan, upgradeOffers}, FREE_TRIAL],
  ['a trial if there is no upgrade', {freePlans: trial, upgradeOffers: {upgradeGoods: []}}, FREE_TRIAL],
  ['a trial if the request for upgrades failed', {freePlans: trial, upgradeOffers: undefined}, FREE_TRIAL],
])('outside the App Store, shows %s', (_case, facts, screenName) => {
  expect(decideFreeLanding({...noOffers, ...facts}).name).toBe(screenName)
})

test.each<[string, Partial<FreeLandingFacts>, string]>([
  ['a trial rather than an upgrade', {freePlans: trial, appStoreUpgrade}, FREE_TRIAL],
  ['a free Starter plan rather than an upgrade', {freePlans: freeStarterPlan, appStoreUpgrade}, FREE_TRIAL],
  [
    'an upgrade if the free Starter plan is gone',
    {freePlans: {...freeStarterPlan, canFree: false}, appStoreUpgrade},
    APP_STORE_UPGRADE,
  ],
  // That screen then opens the camera's plan.
  ['the free trial screen if the camera already has a plan', {hasPlan: true, appStoreUpgrade}, FREE_TRIAL],
  // That screen then says that there are none.
  ['the free trial screen if there are no offers', {}, FREE_TRIAL],
])('with the App Store, shows %s', (_case, facts, screenName) => {
  expect(decideFreeLanding({...noOffers, paysByApple: true, ...facts}).name).toBe(screenName)
})
