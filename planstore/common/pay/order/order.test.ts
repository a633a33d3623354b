import {expect, test} from 'vitest'
import {toGoods} from '../../../core/goods/toGoods'
import {type OrderOptions, orderBody} from './orderBody'

const goods = toGoods({goodsId: 'g1', appleGoodsNo: 'apple.g1'})
const camera = (deviceId: string, more = {}) => ({
  deviceId,
  channelId: '',
  productId: '-1',
  deviceName: 'Porch',
  ...more,
})
const sent = (options: OrderOptions) =>
  JSON.parse(JSON.stringify(orderBody('1', goods, options, {appleFlag: 1, bTestFlight: false, appBundleId: 'app'})))
const always = {
  payAppId: '1',
  goodsList: [{goodsId: 'g1', num: 1, appleGoodsId: 'apple.g1'}],
  appleFlag: 1,
  bTestFlight: false,
  encodeType: 'encrypt',
}
const one = {deviceId: 'a', channelId: '0'}

test.each<[string, OrderOptions, object]>([
  ['no camera', {}, {}],
  ['the only camera of a list', {deviceList: [camera('a'), null, camera('')]}, one],
  [
    "several cameras and the page's own",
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
  ['an App Store price', {otherInfo: {ApplePromotion: {}}}, {needIdentifier: true, appBundleId: 'app'}],
  [
    'a recommendation of the App Store',
    {otherInfo: {ApplePromotion: {needIdentifier: false}}},
    {needIdentifier: false, appBundleId: 'app'},
  ],
  [
    'fields of the page',
    {device: camera('a'), extendProps: {deviceId: 'z', scene: 'S'}},
    {...one, deviceId: 'z', scene: 'S'},
  ],
])('an order for %s', (_case, options, own) => {
  expect(sent(options)).toEqual({...always, ...own})
})
