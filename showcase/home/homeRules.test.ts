import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {initialPlayerState} from '../common/createPlayerReducer'
import {parseBanner, parseCategory, parseProduct} from '../core/parseCatalog'
import {findActiveCard, getVisibleRange} from './findActiveCard'
import {getBannerLayout} from './getBannerLayout'
import {getBannerProduct} from './getBannerProduct'
import {getResumePosition} from './getResumePosition'
import {homeCache} from './homeCache'
import {isNearViewport} from './isNearViewport'

/** Height of the banners above the list of cards. */
const LIST_TOP = 1000
const cards = [
  {name: 'first', top: 0, height: 400},
  {name: 'second', top: 410, height: 200},
  {name: 'third', top: 620, height: 600},
]

test.each([
  ['the first card if exactly half of it is visible', {from: LIST_TOP + 200, to: LIST_TOP + 500}, 'first'],
  ['no card if less than half of each is visible', {from: LIST_TOP + 201, to: LIST_TOP + 500}, undefined],
  ['the first half-visible card, not the one that shows most', {from: LIST_TOP + 200, to: LIST_TOP + 1000}, 'first'],
  ['no card while only the banners are visible', {from: 0, to: 500}, undefined],
])('plays %s', (_rule, visibleRange, name) => {
  expect(findActiveCard(cards, LIST_TOP, visibleRange)).toBe(name)
})

test('plays the second card if the sticky tab row covers more than half of the first', () => {
  const layout = {offset: LIST_TOP + 150, viewport: 700, listTop: LIST_TOP}
  const gap = 50
  const rangeWithoutTabs = getVisibleRange({...layout, tabRow: undefined}, gap)
  const rangeBelowTabs = getVisibleRange({...layout, tabRow: 60}, gap)
  expect(findActiveCard(cards, LIST_TOP, rangeWithoutTabs)).toBe('first')
  expect(findActiveCard(cards, LIST_TOP, rangeBelowTabs)).toBe('second')
})

test('counts cards within one screen height of the visible part as near', () => {
  const SCREEN_HEIGHT = 800
  // Each card fills the screen, which shows the third one.
  const screenHighCards = ['two above', 'one above', 'visible', 'one below', 'two below'].map((name, index) => ({
    name,
    top: index * SCREEN_HEIGHT,
    height: SCREEN_HEIGHT,
  }))
  const offset = LIST_TOP + 2 * SCREEN_HEIGHT
  const layout = {offset, viewport: SCREEN_HEIGHT, listTop: LIST_TOP, tabRow: undefined}
  const near = screenHighCards.filter(card => isNearViewport(card, layout))
  expect(near.map(({name}) => name)).toEqual(['one above', 'visible', 'one below'])
})

test.each([
  ['half as high as its tallest image', [600, 900], {height: 900 / 2, isLarge: true}],
  ['with small text if its images are low', [400, 100], {height: 400 / 2, isLarge: false}],
  ['450 high if the server sends no valid height', ['700', undefined], {height: 450, isLarge: false}],
])('lays out the banner carousel %s', (_rule, heights, layout) => {
  const banners = heights.map(height => parseBanner({height}))
  expect(getBannerLayout(banners)).toEqual(layout)
})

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

test("a banner that opens the feed passes on its product's titles", () => {
  const product = getBannerProduct(parseBanner({...bannerOfLamp, detailSwitch: FEED}))
  expect(product).toMatchObject({mainTitle: 'Lamp', subTitle: 'Warm light'})
})

/** Duration of the video in seconds. */
const DURATION = 30

test.each([
  ['resumes where it was left', {shown: true, position: DURATION - 1}, DURATION - 1],
  ['starts again if it was left in its last half second', {shown: true, position: DURATION - 0.4}, 0],
  ['starts again if its card shows the cover', {shown: false, position: DURATION - 1}, 0],
])('a video that is opened from its card %s', (_rule, player, position) => {
  expect(getResumePosition({...initialPlayerState, ...player, duration: DURATION})).toBe(position)
})

test('restores the cached home screen', async () => {
  simulatePhone()
  const lists = {
    banners: [parseBanner({productId: 1})],
    categories: [parseCategory({id: 11, tabName: 'Cameras'}), parseCategory({id: 12, tabName: 'Lamps'})],
    products: [parseProduct({id: 1})],
    tab: 1,
  }
  await homeCache.save(lists)
  expect(await homeCache.read()).toEqual(lists)
})

test('has no cached home screen on the first visit', async () => {
  simulatePhone()
  localStorage.clear()
  expect(await homeCache.read()).toBeUndefined()
})
