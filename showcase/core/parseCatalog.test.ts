import {expect, test} from 'vitest'
import {parseBanner, parseList, parseProduct, parseProductDetail, type RawRecord} from './parseCatalog'

/** Returns a record as it is read from the cache. */
const cacheAndRead = (record: object): RawRecord => JSON.parse(JSON.stringify(record))

test('parses a product', () => {
  const raw = {id: 1, videoUrl: ' v ', mainTitle: null, detailSwitch: '2', width: 300, height: 900}
  expect(parseProduct(raw)).toEqual({
    id: 1,
    showType: '',
    videoUrl: 'v',
    image: '',
    mainTitle: '',
    subTitle: '',
    detailSwitch: 2,
    width: 300,
    height: 900,
  })
})

test('ignores the size of an image if it is 0 or a string', () => {
  expect(parseProduct({id: 1, width: 0, height: '900'})).toMatchObject({width: undefined, height: undefined})
})

test('a banner has the ID of the product that it opens', () => {
  expect(parseBanner({id: 9, productId: '201'})).toMatchObject({id: '201', productId: '201'})
})

test.each([
  ['product', parseProduct({id: 1, videoUrl: 'v', detailSwitch: '2'}), parseProduct],
  ['banner', parseBanner({id: 9, productId: '201', buttonText: 'Buy'}), parseBanner],
])('a cached %s stays the same when it is parsed again', (_kind, record, parse) => {
  expect(parse(cacheAndRead(record))).toEqual(record)
})

test('leaves out invalid entries of a list', () => {
  const {list, total} = parseList({list: [{id: 1}, null, 'x'], total: '25'}, parseProduct)
  expect(list).toEqual([parseProduct({id: 1})])
  expect(total).toBe(25)
})

test.each([
  ['a response without a list', {total: 3}, {list: [], total: 3}],
  ['no response', null, {list: [], total: 0}],
])('takes %s as an empty list', (_case, response, expected) => {
  expect(parseList(response, parseProduct)).toEqual(expected)
})

test('keeps null in place of an invalid block of a description, so that the others keep their position', () => {
  const detail = parseProductDetail({detailList: [null, {type: 'card', pic: {}}]})
  expect(detail?.detailList).toMatchObject([null, {type: 'card', pic: ''}])
})

test('parses the likes of a product as numbers', () => {
  expect(parseProductDetail({productId: 7, enjoyNum: '12'})).toMatchObject({productId: 7, enjoyNum: 12})
})

test('finds no product in an invalid response', () => {
  expect(parseProductDetail('')).toBeUndefined()
})
