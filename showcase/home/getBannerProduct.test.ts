import {expect, test} from 'vitest'
import {parseBanner} from '../core/parseCatalog'
import {getBannerProduct} from './getBannerProduct'

/** Values of `detailSwitch`. */
const PRODUCT_SCREEN = 1
const FEED = 3
const bannerOfLamp = {
  mainTitle: 'Sale',
  subTitle: 'Only today',
  productMainTitle: 'Lamp',
  productSubTitle: 'Warm light',
}

test('a banner that opens the product screen passes on its own titles', () => {
  const product = getBannerProduct(parseBanner({...bannerOfLamp, detailSwitch: PRODUCT_SCREEN}))
  expect(product).toMatchObject({mainTitle: 'Sale', subTitle: 'Only today'})
})

test("a banner that opens the feed passes on its product's titles, which the feed shows over the video", () => {
  const product = getBannerProduct(parseBanner({...bannerOfLamp, detailSwitch: FEED}))
  expect(product).toMatchObject({mainTitle: 'Lamp', subTitle: 'Warm light'})
})
