import {expect, test} from 'vitest'
import {parseProduct} from './parseCatalog'
import {
  buildCardProgress,
  buildFeedEntry,
  buildFeedProgress,
  buildPageProgress,
  getPlaybackInstructions,
  getProgressForHome,
  toFeedVideo,
} from './playbackHandover'

const film = {productId: 1, videoUrl: 'v', videoMainTitle: '', videoSubTitle: '', enjoyFlag: 1, enjoyNum: 3}
const likes = {enjoyFlag: 1, enjoyNum: 3}

test.each([
  [
    'a card at 12 s',
    buildCardProgress(true, 12, true),
    {currentTime: 12, shouldSync: true, isMuted: true},
    {goTo: 12},
    false,
  ],
  ['a card at its start', buildCardProgress(true, 0, false), {isMuted: false}, undefined, false],
  [
    'a product screen whose video has ended',
    buildPageProgress(7, {reached: 12, muted: true, shown: false}),
    {productId: 7, currentTime: 12, isMuted: true, showCover: true},
    undefined,
    true,
  ],
  [
    'a feed still on its first video',
    buildFeedProgress(film, false, 0, false),
    {productId: 1, currentTime: 0, isMuted: false, shouldSync: true, ...likes},
    {goTo: 0},
    true,
  ],
  [
    'a feed that has moved on to another video',
    buildFeedProgress(film, true, 9, false),
    {productId: 1, showCover: true, isMuted: true, shouldSync: false, shouldReset: true, ...likes},
    'cover',
    true,
  ],
])('hands over the playback state of %s', (_case, record, stored, onPage, onHome) => {
  expect(JSON.parse(JSON.stringify(record))).toEqual(stored)
  const orders = getPlaybackInstructions(record ?? null)
  expect([orders.videoAction, orders.used]).toEqual([onPage, true])
  expect(Boolean(getProgressForHome(record ?? null))).toBe(onHome)
})

test('hands over nothing for an image, and changes nothing without a record', () => {
  expect(buildCardProgress(false, 0, true)).toBeUndefined()
  expect(getPlaybackInstructions(null).used).toBe(false)
})

test("creates the feed's entry from a product and its likes", () => {
  const start = {goodsId: '7', currentTime: 0, isMuted: true, shouldSyncOnBack: true}
  const product = parseProduct({id: 7, videoUrl: 'v', mainTitle: 'Lamp'})
  expect(buildFeedEntry(toFeedVideo(product, {enjoyFlag: 1}), start)).toEqual({
    ...start,
    videoUrl: 'v',
    productInfo: {productId: 7, videoMainTitle: 'Lamp', videoSubTitle: '', enjoyFlag: 1},
  })
})
