import {expect, test} from 'vitest'
import {feedEntry, filmOf, progressForPage, progressOfFeed, progressOfPage, readOnHome, readOnPage} from './handover'
import {toProduct} from './readCatalogue'

const film = {productId: 1, videoUrl: 'v', videoMainTitle: '', videoSubTitle: '', enjoyFlag: 1, enjoyNum: 3}
const likes = {enjoyFlag: 1, enjoyNum: 3}

test.each([
  [
    'a card at 12 s',
    progressForPage(true, 12, true),
    {currentTime: 12, shouldSync: true, isMuted: true},
    {goTo: 12},
    false,
  ],
  ['a card at its start', progressForPage(true, 0, false), {isMuted: false}, undefined, false],
  [
    'a product screen whose video has ended',
    progressOfPage(7, {reached: 12, muted: true, shown: false}),
    {productId: 7, currentTime: 12, isMuted: true, showCover: true},
    undefined,
    true,
  ],
  [
    'a feed still on its first video',
    progressOfFeed(film, false, 0, false),
    {productId: 1, currentTime: 0, isMuted: false, shouldSync: true, ...likes},
    {goTo: 0},
    true,
  ],
  [
    'a feed that has moved on',
    progressOfFeed(film, true, 9, false),
    {productId: 1, showCover: true, isMuted: true, shouldSync: false, shouldReset: true, ...likes},
    'cover',
    true,
  ],
])('hands over the playback state of %s', (_case, record, stored, onPage, onHome) => {
  expect(JSON.parse(JSON.stringify(record))).toEqual(stored)
  const orders = readOnPage(record ?? null)
  expect([orders.film, orders.used]).toEqual([onPage, true])
  expect(Boolean(readOnHome(record ?? null))).toBe(onHome)
})

test('hands over nothing for an image, and does nothing without a record', () => {
  expect(progressForPage(false, 0, true)).toBeUndefined()
  expect(readOnPage(null).used).toBe(false)
})

test("creates the feed's entry from a product and its likes", () => {
  const start = {goodsId: '7', currentTime: 0, isMuted: true, shouldSyncOnBack: true}
  const product = toProduct({id: 7, videoUrl: 'v', mainTitle: 'Lamp'})
  expect(feedEntry(filmOf(product, {enjoyFlag: 1}), start)).toEqual({
    ...start,
    videoUrl: 'v',
    productInfo: {productId: 7, videoMainTitle: 'Lamp', videoSubTitle: '', enjoyFlag: 1},
  })
})
