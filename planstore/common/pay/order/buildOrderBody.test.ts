import {expect, test} from 'vitest'
import {toGoods} from '../../../core/goods/toGoods'
import {buildOrderBody, type OrderOptions} from './buildOrderBody'

/** Camera as lists have it, with fields that orders leave out or write differently. */
const listedCamera = (deviceId: string) => ({deviceId, channelId: '', productId: '-1', deviceName: 'Porch'})
const orderedCamera = (deviceId: string) => ({deviceId, channelId: '0'})

const goods = toGoods({goodsId: 'g1', appleGoodsNo: 'apple.g1'})
const appStoreFields = {appleFlag: 1, bTestFlight: false, appBundleId: 'app'} as const
/** Fields of every order. */
const commonFields = {
  payAppId: '1',
  goodsList: [{goodsId: 'g1', num: 1, appleGoodsId: 'apple.g1'}],
  appleFlag: 1,
  bTestFlight: false,
  encodeType: 'encrypt',
}

test.each<[string, {options: OrderOptions; ownFields: object}]>([
  ['a purchase without a camera', {options: {}, ownFields: {}}],
  [
    'a list with one camera, skipping entries without an ID',
    {options: {deviceList: [listedCamera('a'), null, listedCamera('')]}, ownFields: orderedCamera('a')},
  ],
  [
    "several cameras and the page's own camera",
    {
      options: {
        deviceList: [listedCamera('a'), listedCamera('b')],
        device: {...listedCamera('c'), productId: 'p-camera'},
      },
      ownFields: {
        orderType: 'batchDevChoose',
        deviceList: [orderedCamera('a'), orderedCamera('b')],
        ...orderedCamera('c'),
        productId: 'p-camera',
      },
    },
  ],
  [
    'a trial that replaces a plan',
    {
      options: {otherInfo: {trialData: {level: 'Plus'}, upgradeInfo: {deductStrategyId: 5}}},
      ownFields: {trial: 1, trialData: {level: 'Plus'}, strategyId: 5, deductStrategyId: 5},
    },
  ],
  [
    'an upgrade',
    {
      options: {otherInfo: {upgradeInfo: {deductStrategyId: 5, zeroOrderFlag: false}}},
      ownFields: {trial: 0, strategyId: 5, deductStrategyId: 5},
    },
  ],
  [
    'an upgrade that costs nothing now',
    {
      options: {otherInfo: {upgradeInfo: {deductStrategyId: 5, zeroOrderFlag: true}}},
      ownFields: {trial: 0, strategyId: 5, deductStrategyId: 5, zeroOrderFlag: '1'},
    },
  ],
  // Even an empty `ApplePromotion` requests the price. Its fields override those of the order.
  [
    'a special App Store price',
    {options: {otherInfo: {ApplePromotion: {}}}, ownFields: {needIdentifier: true, appBundleId: 'app'}},
  ],
  [
    'an App Store referral price',
    {
      options: {otherInfo: {ApplePromotion: {needIdentifier: false}}},
      ownFields: {needIdentifier: false, appBundleId: 'app'},
    },
  ],
  [
    'a page whose additional fields override the others',
    {
      options: {device: listedCamera('a'), extendProps: {deviceId: 'z', scene: 'S'}},
      ownFields: {deviceId: 'z', channelId: '0', scene: 'S'},
    },
  ],
])('builds the order for %s', (_case, {options, ownFields}) => {
  const body = buildOrderBody({...options, payAppId: '1', goods}, appStoreFields)
  // JSON leaves out undefined fields.
  const sentBody = JSON.parse(JSON.stringify(body))
  expect(sentBody).toEqual({...commonFields, ...ownFields})
})
