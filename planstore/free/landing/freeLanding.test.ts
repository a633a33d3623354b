import {expect, test} from 'vitest'
import {type FreeChecks, freeLanding} from './freeLanding'

const trial = {goodsId: 1, salePrice: 5, specObject: {serviceTime: 2_678_400}, firstFreeSpecObject: {level: 'Plus'}}
const trials = {canFree: true, freeRenewGoodsList: [null, trial]}
const starter = {canFree: true, freeGoodsInfo: {specObject: {level: 'STARTER'}}, freeRenewGoodsList: []}
const more = {upgradeGoods: [{id: 7}], originalStrategy: {id: 541}}
const channels = {
  needUpgrade: true,
  upgradeInfo: {strategyId: 542, strategy: {grade: 'Plus'}, deviceList: [], places: 2},
}
const byApple = {paysByApple: true, channels}

test.each<[string, Partial<FreeChecks>, string]>([
  ['a plan that waits comes first', {hasUnused: true, free: trials, cameras: more}, 'vipStrategyUnUsed'],
  ['App Store: trials before more room', {...byApple, free: trials}, 'vipStrategyActivateFreeRenewStrategy'],
  ['App Store: so is Starter', {...byApple, free: starter}, 'vipStrategyActivateFreeRenewStrategy'],
  [
    'App Store: Starter that is gone',
    {...byApple, free: {...starter, canFree: false}},
    'vipStrategyUpgraderForChannel',
  ],
  ['App Store: a free plan that runs', {...byApple, hasPlan: true}, 'vipStrategyActivateFreeRenewStrategy'],
  ['App Store: nothing at all', {paysByApple: true, free: {}}, 'vipStrategyActivateFreeRenewStrategy'],
  ['trials and more room', {free: trials, cameras: more}, 'vipStrategyUpgradePackageByDeviceNum'],
  ['trials alone', {free: trials, cameras: {upgradeGoods: []}}, 'vipStrategyActivateFreeRenewStrategy'],
  ['more room alone', {free: starter, cameras: more}, 'vipStrategyActivateFreeRenewStrategy'],
  ['nobody could tell of more room', {free: trials, cameras: undefined}, 'vipStrategyActivateFreeRenewStrategy'],
])('%s', (_case, given, name) => {
  const none = {paysByApple: false, hasPlan: false, hasUnused: false}
  const checks = {...none, free: {}, channels: {needUpgrade: false}, cameras: {}, ...given}
  expect(freeLanding(checks).name).toBe(name)
})
