import {expect, test} from 'vitest'
import {parseBanner} from '../core/parseCatalog'
import {getBannerLayout} from './getBannerLayout'

test.each([
  ['half as high as its tallest image, which has two pixels per point', [600, 900], {height: 900 / 2, isLarge: true}],
  ['with small text if its images are low', [400, 100], {height: 400 / 2, isLarge: false}],
  ['450 high if the server sends no valid height', ['700', undefined], {height: 450, isLarge: false}],
])('lays out the banner carousel %s', (_rule, heights, layout) => {
  const banners = heights.map(height => parseBanner({height}))
  expect(getBannerLayout(banners)).toEqual(layout)
})
