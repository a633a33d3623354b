import {expect, test} from 'vitest'
import {toGoods} from '../../../core/goods/toGoods'
import {toPriceTag} from '../../prices/toPriceTag'
import {buildOrderBody, type OrderOptions} from './buildOrderBody'
import {isOfferStillValid, isOfferUnchanged} from './isOfferStillValid'

const goods = toGoods({goodsId: 'g1', appleGoodsNo: 'apple.g1'})
const camera = (deviceId: string, more = {}) => ({
  deviceId,
  channelId: '',
  productId: '-1',
  deviceName: 'Porch',
  ...more,
})
const sent = (options: OrderOptions) =>
  JSON.parse(
    JSON.stringify(
      buildOrderBody({...options, payAppId: '1', goods}, {appleFlag: 1, bTestFlight: false, appBundleId: 'app'}),
    ),
  )
const always = {
  payAppId: '1',
  goodsList: [{goodsId: 'g1', num: 1, appleGoodsId: 'apple.g1'}],
  appleFlag: 1,
  bTestFlight: false,
  encodeType: 'encrypt',
}
const one = {deviceId: 'a', channelId: '0'}

test.each<[string, OrderOptions, object]>([
  ['a purchase without a camera', {}, {}],
  ['the only camera of a list', {deviceList: [camera('a'), null, camera('')]}, one],
  [
    "several cameras and the page's own camera",
    {deviceList: [camera('a'), camera('b')], device: camera('c', {productId: 'p'})},
    {
      orderType: 'batchDevChoose',
      deviceList: [one, {...one, deviceId: 'b'}],
      deviceId: 'c',
      channelId: '0',
      productId: 'p',
    },
  ],
  [
    'a trial',
    {otherInfo: {trialData: {level: 'Plus'}, upgradeInfo: {deductStrategyId: 5}}},
    {trial: 1, trialData: {level: 'Plus'}, strategyId: 5, deductStrategyId: 5},
  ],
  [
    'an upgrade that costs nothing now',
    {otherInfo: {upgradeInfo: {deductStrategyId: 5, zeroOrderFlag: true}}},
    {trial: 0, zeroOrderFlag: '1', strategyId: 5, deductStrategyId: 5},
  ],
  [
    'an upgrade',
    {otherInfo: {upgradeInfo: {deductStrategyId: 5, zeroOrderFlag: false}}},
    {trial: 0, strategyId: 5, deductStrategyId: 5},
  ],
  ['a special App Store price', {otherInfo: {ApplePromotion: {}}}, {needIdentifier: true, appBundleId: 'app'}],
  [
    'an App Store referral price',
    {otherInfo: {ApplePromotion: {needIdentifier: false}}},
    {needIdentifier: false, appBundleId: 'app'},
  ],
  [
    'a page with additional fields',
    {device: camera('a'), extendProps: {deviceId: 'z', scene: 'S'}},
    {...one, deviceId: 'z', scene: 'S'},
  ],
])('builds the order for %s', (_case, options, own) => {
  expect(sent(options)).toEqual({...always, ...own})
})

test.each<[string, number | string | undefined, boolean, boolean]>([
  ['still costs the same', '4.990', true, true],
  ['has become cheaper', 3, true, false],
  ['has become more expensive', 5, false, false],
  ['is no longer available', undefined, false, false],
])('checks whether the page still sells a tapped offer that %s', (_case, now, isSold, isSoldExactly) => {
  const tapped = {goods, tag: toPriceTag(goods, 4.99)}
  const currentOffers = {isBusy: false, getPriceTag: () => (now === undefined ? undefined : toPriceTag(goods, now))}
  expect([isOfferStillValid(tapped, currentOffers), isOfferUnchanged(tapped, currentOffers)]).toEqual([
    isSold,
    isSoldExactly,
  ])
})
