import {expect, test} from 'vitest'
import {getProductTarget} from './getProductTarget'
import {parseProduct} from './parseCatalog'

const video = parseProduct({id: 1, videoUrl: 'v'})
const image = parseProduct({id: 1, showType: 'picture'})

test.each([
  ['the product screen by default, even for a video', video, 'page'],
  ['the product screen for detailSwitch 1', {...video, detailSwitch: 1}, 'page'],
  ['the feed for detailSwitch 2', {...video, detailSwitch: 2}, 'feed'],
])('the home screen opens %s', (_rule, product, target) => {
  expect(getProductTarget(product, 'home')).toBe(target)
})

test.each([
  ['the feed for a video', video, 'feed'],
  ['the product screen for an image', image, 'page'],
])('a recommendation opens %s', (_rule, product, target) => {
  expect(getProductTarget(product, 'recommended')).toBe(target)
})
