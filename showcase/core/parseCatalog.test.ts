import {expect, test} from 'vitest'
import {getProductTarget} from './getProductTarget'
import {hasVideo} from './hasVideo'
import {parseBanner, parseList, parseProduct, parseProductDetail} from './parseCatalog'

test.each([
  ['a video opens the feed only from a recommendation', {id: 1, videoUrl: ' v '}, true, 'page', 'feed'],
  ['an image with a video URL opens no feed', {id: 1, showType: 'picture', videoUrl: 'v'}, false, 'page', 'page'],
  ['a blank video URL counts as none', {id: 1, showType: 'video', videoUrl: '  '}, false, 'page', 'page'],
  ['detailSwitch 2 also opens the feed from home', {id: 1, videoUrl: 'v', detailSwitch: '2'}, true, 'feed', 'feed'],
])('%s', (_case, raw, film, home, recommended) => {
  const product = parseProduct(raw)
  expect([hasVideo(product), getProductTarget(product, 'home'), getProductTarget(product, 'recommended')]).toEqual([
    film,
    home,
    recommended,
  ])
  // Cached products are parsed by the same function, which must not change them.
  expect(parseProduct(JSON.parse(JSON.stringify(product)))).toEqual(product)
})

test('a banner takes the ID of its product, and stays the same when parsed again', () => {
  const banner = parseBanner({id: 9, productId: '201', height: '900', mainTitle: null})
  expect(banner).toMatchObject({id: '201', productId: '201', height: undefined, mainTitle: ''})
  expect(parseBanner(JSON.parse(JSON.stringify(banner)))).toEqual(banner)
})

test('drops invalid entries from a list, and treats a missing list as empty', () => {
  expect(parseList({list: [{id: 1}, null, 'x'], total: '25'}, parseProduct)).toMatchObject({list: [{id: 1}], total: 25})
  expect(parseList({total: 3}, parseProduct)).toEqual({list: [], total: 3})
  expect(parseList(null, parseProduct)).toEqual({list: [], total: 0})
})

test('keeps null in place of an invalid block, and parses likes as numbers', () => {
  const detail = parseProductDetail({productId: 7, enjoyNum: '12', detailList: [null, {type: 'card', pic: {}}]})
  expect(detail).toMatchObject({productId: 7, enjoyNum: 12, videoUrl: '', detailList: [null, {type: 'card', pic: ''}]})
  expect(parseProductDetail('')).toBeUndefined()
})
