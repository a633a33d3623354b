import {expect, test} from 'vitest'
import {decideFreeLanding, type FreeLandingFacts} from './decideFreeLanding'

const trial = {goodsId: 1, salePrice: 5, specObject: {serviceTime: 2_678_400}, firstFreeSpecObject: {level: 'Plus'}}
const trials = {canFree: true, freeRenewGoodsList: [null, trial]}
const starter = {canFree: true, freeGoodsInfo: {specObject: {level: 'STARTER'}}, freeRenewGoodsList: []}
const more = {upgradeGoods: [{id: 7}], originalStrategy: {id: 1}}
const appStoreUpgrade = {
  needUpgrade: true,
  upgradeInfo: {strategyId: 2, strategy: {grade: 'Plus'}, deviceList: [], places: 2},
}
const byApple = {paysByApple: true, appStoreUpgrade}

test.each<[string, Partial<FreeLandingFacts>, string]>([
  ['an unused plan comes first', {hasUnused: true, free: trials, upgradeOffers: more}, 'vipStrategyUnUsed'],
  ['App Store: a trial comes before an upgrade', {...byApple, free: trials}, 'vipStrategyActivateFreeRenewStrategy'],
  [
    'App Store: a free Starter plan comes before an upgrade',
    {...byApple, free: starter},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'App Store: an upgrade is offered if the free Starter plan is gone',
    {...byApple, free: {...starter, canFree: false}},
    'vipStrategyUpgraderForChannel',
  ],
  [
    'App Store: the free trial screen opens if the camera already has a plan',
    {...byApple, hasPlan: true},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'App Store: the free trial screen opens if there are no offers',
    {paysByApple: true, free: {}},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  ['an upgrade comes before a trial', {free: trials, upgradeOffers: more}, 'vipStrategyUpgradePackageByDeviceNum'],
  [
    'a trial is offered if there is no upgrade',
    {free: trials, upgradeOffers: {upgradeGoods: []}},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'a free Starter plan comes before an upgrade',
    {free: starter, upgradeOffers: more},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'a trial is offered if the upgrade request failed',
    {free: trials, upgradeOffers: undefined},
    'vipStrategyActivateFreeRenewStrategy',
  ],
])('%s', (_case, given, name) => {
  const none = {paysByApple: false, hasPlan: false, hasUnused: false}
  const checks = {...none, free: {}, appStoreUpgrade: {needUpgrade: false}, upgradeOffers: {}, ...given}
  expect(decideFreeLanding(checks).name).toBe(name)
})
