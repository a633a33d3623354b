import {expect, test} from 'vitest'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {decideFreeLanding, type FreeLandingFacts} from './decideFreeLanding'

const trial = {goodsId: 1, salePrice: 5, specObject: {serviceTime: 2_678_400}, firstFreeSpecObject: {level: 'Plus'}}
const trials = parseFreePlans({canFree: true, freeRenewGoodsList: [null, trial]})
const starter = parseFreePlans({canFree: true, freeGoodsInfo: {specObject: {level: 'STARTER'}}, freeRenewGoodsList: []})
const noFreePlans = parseFreePlans({})
const more = {upgradeGoods: [{id: 7}], originalStrategy: {id: 1}}
const appStoreUpgrade = {
  needUpgrade: true,
  upgradeInfo: {strategyId: 2, strategy: {grade: 'Plus'}, deviceList: [], places: 2},
}
const byApple = {paysByApple: true, appStoreUpgrade}

test.each<[string, Partial<FreeLandingFacts>, string]>([
  ['an unused plan comes first', {hasUnused: true, freePlans: trials, upgradeOffers: more}, 'vipStrategyUnUsed'],
  [
    'App Store: a trial comes before an upgrade',
    {...byApple, freePlans: trials},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'App Store: a free Starter plan comes before an upgrade',
    {...byApple, freePlans: starter},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'App Store: an upgrade is offered if the free Starter plan is gone',
    {...byApple, freePlans: {...starter, canFree: false}},
    'vipStrategyUpgraderForChannel',
  ],
  [
    'App Store: the free trial screen opens if the camera already has a plan',
    {...byApple, hasPlan: true},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'App Store: the free trial screen opens if there are no offers',
    {paysByApple: true, freePlans: noFreePlans},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  ['an upgrade comes before a trial', {freePlans: trials, upgradeOffers: more}, 'vipStrategyUpgradePackageByDeviceNum'],
  [
    'a trial is offered if there is no upgrade',
    {freePlans: trials, upgradeOffers: {upgradeGoods: []}},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'a free Starter plan comes before an upgrade',
    {freePlans: starter, upgradeOffers: more},
    'vipStrategyActivateFreeRenewStrategy',
  ],
  [
    'a trial is offered if the upgrade request failed',
    {freePlans: trials, upgradeOffers: undefined},
    'vipStrategyActivateFreeRenewStrategy',
  ],
])('%s', (_case, given, name) => {
  const none = {paysByApple: false, hasPlan: false, hasUnused: false}
  const checks = {...none, freePlans: noFreePlans, appStoreUpgrade: {needUpgrade: false}, upgradeOffers: {}, ...given}
  expect(decideFreeLanding(checks).name).toBe(name)
})
