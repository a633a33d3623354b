import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {initialPlayerState} from '../common/createPlayerReducer'
import {parseBanner, parseProduct} from '../core/parseCatalog'
import {findActiveCard, getVisibleRange} from './findActiveCard'
import {getBannerLayout} from './getBannerLayout'
import {getBannerProduct} from './getBannerProduct'
import {getResumePosition} from './getResumePosition'
import {homeCache} from './homeCache'
import {isNearViewport} from './isNearViewport'

const cards = [
  {name: 'a', top: 0, height: 400},
  {name: 'b', top: 410, height: 200},
  {name: 'c', top: 620, height: 600},
]
test.each([
  ['one that is exactly half visible', 200, 300, undefined, 'a'],
  ['none if less than half is visible', 201, 300, undefined, undefined],
  ['the first one, even if a later one shows more', 200, 800, undefined, 'a'],
  ['the second one if the tab row covers the first', 150, 700, 60, 'b'],
  ['none above the list', -900, 500, undefined, undefined],
])('chooses the card that plays: %s', (_case, offset, viewport, tabRow, id) =>
  expect(findActiveCard(cards, 0, getVisibleRange(offset, viewport, tabRow))).toBe(id),
)

test('counts cards within one screen height of the visible part as near', () => {
  const near = (offset: number) => cards.filter(card => isNearViewport(card, 0, offset, 100)).map(({name}) => name)
  expect([near(0), near(300), near(1500)]).toEqual([['a'], ['a', 'b'], []])
})

test.each([
  [[600, 900], 450, true],
  [[400, 100], 200, false],
  [['900', undefined], 450, false],
])("calculates the carousel's layout for images %j pixels high", (heights, height, isLarge) =>
  expect(getBannerLayout(heights.map(each => parseBanner({height: each})))).toEqual({height, isLarge}),
)

test("a banner that opens the feed passes on its product's titles", () => {
  const banner = {productId: 1, mainTitle: 'Sale', productMainTitle: 'Lamp'}
  expect(getBannerProduct(parseBanner(banner)).mainTitle).toBe('Sale')
  expect(getBannerProduct(parseBanner({...banner, detailSwitch: 3}))).toMatchObject({mainTitle: 'Lamp', subTitle: ''})
})

test.each([
  [29.6, 0],
  [29, 29],
  [0, 0],
])('a video of 30 s that was left at %d s resumes at %d s', (position, expected) =>
  expect(getResumePosition({...initialPlayerState, shown: true, position, duration: 30})).toBe(expected),
)

test('restores the cached home screen', async () => {
  simulatePhone()
  expect(await homeCache.read()).toBeUndefined()
  const lists = {banners: [], categories: [{id: 11, tabName: 'Cameras'}], products: [parseProduct({id: 1})], tab: 0}
  await homeCache.save(lists)
  expect(await homeCache.read()).toEqual(lists)
})
