import {expect, test} from 'vitest'
import {parseProduct} from './parseCatalog'
import {
  buildCardProgress,
  buildFeedEntry,
  buildFeedProgress,
  buildPageProgress,
  type CardInstructions,
  getInstructionsForCard,
  getInstructionsForProduct,
  type PlaybackInstructions,
  toFeedVideo,
} from './playbackHandover'
import type {VideoProgress} from './types'

const likes = {enjoyFlag: 1, enjoyNum: 3}
const firstVideo = {productId: 7, videoUrl: 'v', videoMainTitle: '', videoSubTitle: '', ...likes}

const mutedCardAt12s = buildCardProgress({position: 12, isMuted: true})
const unplayedCardWithSound = buildCardProgress({position: 0, isMuted: false})
/** After its end, the video is hidden by its cover. */
const endedMutedProductVideo = buildPageProgress(7, {reached: 12, muted: true, shown: false})
const feedWithSoundAt0s = buildFeedProgress(firstVideo, {hasLeftFirstVideo: false, currentTime: 0, isMuted: false})
const feedWithSoundOnOtherVideo = buildFeedProgress(firstVideo, {
  hasLeftFirstVideo: true,
  currentTime: 0,
  isMuted: false,
})

test.each<[string, VideoProgress | null, PlaybackInstructions | undefined]>([
  ['continues the video of a card', mutedCardAt12s, {start: 12, isMuted: true}],
  ['takes over only the sound of a card that has not played', unplayedCardWithSound, {isMuted: false}],
  // A product screen never continues the video of another one, whether or not that video has ended.
  ['takes over only the sound of another product screen', endedMutedProductVideo, {isMuted: true}],
  ['continues the first video of a feed, even at 0 s', feedWithSoundAt0s, {start: 0, isMuted: false}],
  [
    'returns to its initial state, muted and with its cover, if the feed has moved on to another video',
    feedWithSoundOnOtherVideo,
    {start: 'cover', isMuted: true},
  ],
  ['changes nothing without a record', null, undefined],
])('a product screen %s', (_name, record, instructions) => {
  expect(getInstructionsForProduct(record)).toEqual(instructions)
})

test.each<[string, VideoProgress, CardInstructions]>([
  ['a product screen whose video has ended', endedMutedProductVideo, {productId: 7, isMuted: true, start: 'cover'}],
  ['a feed still on its first video', feedWithSoundAt0s, {productId: 7, isMuted: false, start: 0}],
  [
    'a feed that has moved on to another video',
    feedWithSoundOnOtherVideo,
    {productId: 7, isMuted: true, start: 'cover'},
  ],
])('the home screen gets the playback state of %s', (_name, record, instructions) => {
  expect(getInstructionsForCard(record)).toEqual(instructions)
})

test('the home screen ignores the record of its own card', () => {
  expect(getInstructionsForCard(mutedCardAt12s)).toBeUndefined()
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
