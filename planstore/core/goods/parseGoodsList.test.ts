import {toBase64} from '@app/runtime/request/codec'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {deflateSync, gzipSync, strToU8, zlibSync} from 'fflate'
import {expect, test} from 'vitest'
import {decodeGoods} from './decodeGoods'
import {filterGoods, parseGoodsList} from './parseGoodsList'
import {choices, emptySelection, selectionReducer} from './selection'
import {getSpecs} from './specs'

const month = {
  goodsId: 101,
  grade: 'Basic',
  renewFlag: 'renew',
  allowDeviceNumber: 2,
  serviceTime: '2678400',
  salePrice: 5,
}
const answer = {
  totalChannelNum: '2',
  groupItems: [
    null,
    {groupId: 1, goodItems: [null, {...month, salePrice: '4.99', curSymbol: '$', curName: 'US', labelGroupId: 7}]},
    {
      groupId: 2,
      goodItems: [
        {...month, goodsId: 102, labelGroupId: 8},
        {id: 103, level: 'Plus', channelNum: 1, serviceTime: 7, salePrice: 0},
        {...month, goodsId: 104, grade: 'Pro', salePrice: undefined},
        {...month, goodsId: 105, grade: 'Pro', salePrice: 'soon'},
        {...month, goodsId: undefined, grade: 'Pro'},
        {...month, goodsId: 107, grade: 'Pro', serviceTime: null},
        {...month, goodsId: 108, grade: 'Pro', salePrice: '-4.99'},
      ],
    },
    {groupId: 3},
  ],
}

test('lists one sellable offer per combination of options, and the labels of all offers', () => {
  const list = parseGoodsList(answer)
  expect(list).toMatchObject({
    totalChannelNum: 2,
    labelGroupIds: ['7', '8'],
    offers: [
      {goodsId: 101, groupId: 1, serviceTime: 2_678_400, currency: 'US$', _key: 'Basic_renew_2_2678400'},
      {goodsId: 103, grade: 'Plus', allowDeviceNumber: 1, renewFlag: 'no', currency: ''},
    ],
  })
  expect(filterGoods(list, {}).map(({goodsId}) => goodsId)).toEqual([101])
  expect(filterGoods(list, {excludedIds: ['101']})).toEqual([])
  expect(filterGoods(list, {require: [{specName: 'serviceTime', specValue: [2_678_400]}]})).toHaveLength(1)
})

test("in the partner's shop, puts durations before cameras and sells only plans for certain numbers of cameras", () => {
  const week = 604_800
  const offers = [1, 2, 3, 4, 32].map(count => ({...month, goodsId: count, grade: 'Plus', allowDeviceNumber: count}))
  const goodItems = [...offers, {...month, goodsId: 9, grade: 'Plus', serviceTime: week, allowDeviceNumber: 4}]
  const answer = {totalChannelNum: 3, goodItems}
  expect(parseGoodsList(answer).offers.filter(({disabled}) => !disabled)).toHaveLength(6)

  const {offers: sold} = parseGoodsList(answer, 'kolvetra')
  const specs = getSpecs('aiInsightStrategy', 'kolvetra')
  const selection = selectionReducer(specs, emptySelection, {type: 'loaded', offers: sold})
  expect(choices(specs, selection, 'serviceTime')).toEqual([2_678_400])
  expect(selection.goods?.goodsId).toBe(3)
  expect(sold.filter(({disabled}) => !disabled).map(({goodsId}) => goodsId)).toEqual([3, 32])
  expect(getSpecs('vipStrategy', 'kolvetra')).toEqual([])
})

test.each([undefined, null, 'x', [], {groupItems: {}}, {goodItems: 'none'}])('finds no offers in %j', broken => {
  expect(parseGoodsList(broken)).toEqual({offers: [], labelGroupIds: [], totalChannelNum: 0})
})

const lists = {vipStrategy: answer}
const encodeLists = (pack: (bytes: Uint8Array) => Uint8Array) => toBase64(pack(strToU8(JSON.stringify(lists))))
const broken = {compressData: 'no Base64 at all, but long'}
test.each<[string, unknown, unknown]>([
  ['plain lists', lists, lists],
  ['lists in `data`', {data: lists}, {data: lists}],
  ['a JSON string next to empty `data`', {data: null, compressData: JSON.stringify(lists)}, lists],
  ['a JSON string', {compressData: JSON.stringify(lists)}, lists],
  ['a JSON string in `data`', {data: JSON.stringify(lists)}, lists],
  ['gzip', {compressData: encodeLists(gzipSync)}, lists],
  ['zlib data with line breaks', {gzip: encodeLists(zlibSync).replace(/(.{20})/g, '$1\n')}, lists],
  ['raw deflate data', encodeLists(deflateSync), lists],
  ['unreadable data, which stays as is', broken, broken],
  ['nothing', null, null],
])('decodes a response with %s', (_case, given, read) => {
  expect(decodeGoods(given)).toEqual(read)
})

test('logs which decoding step failed, with its input', () => {
  const phone = simulatePhone()
  decodeGoods(toBase64(gzipSync(strToU8('no JSON'))))
  decodeGoods(broken)
  const told = phone.entries('record').map(({record}) => JSON.parse(String(record.error_message)))
  const lost = {vasGoodsErrorType: 'Batch goods gzip: single-bundle base64 gzip decode failed'}
  expect(told).toMatchObject([
    {vasGoodsErrorType: 'Batch goods gzip: JSON parse failed after decompress', textPreview: 'no JSON'},
    lost,
    {vasGoodsErrorType: 'Batch goods gzip: Base64 decode failed (atob)', length: 21},
    lost,
  ])
})
