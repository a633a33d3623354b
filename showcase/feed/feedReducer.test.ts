import {expect, test} from 'vitest'
import type {ProductVideo} from '../core/types'
import {type FeedState, feedReducer, getPageToFetch, initialFeedState, isAtEnd} from './feedReducer'

const createVideo = (productId: number, videoUrl = 'v'): ProductVideo => ({
  productId,
  videoUrl,
  videoMainTitle: '',
  videoSubTitle: '',
})
const createVideos = (count: number) => Array.from({length: count}, (_, index) => createVideo(index + 1))

const open = (video: ProductVideo) =>
  feedReducer(initialFeedState, {
    type: 'opened',
    start: {video, currentTime: 0, isMuted: false, shouldSyncOnBack: false},
  })
const scrollTo = (feed: FeedState, row: number) => feedReducer(feed, {type: 'current', index: row})
const addPage = (feed: FeedState, page: number, list: ProductVideo[], total: number) =>
  feedReducer(feed, {type: 'page', page, response: {list, total}})

/** The server has 45 videos, 30 of them on the first page. The feed also contains the video that it was opened with. */
const withFirstPage = addPage(open(createVideo(0)), 1, createVideos(30), 45)
const withAllPages = addPage(withFirstPage, 2, createVideos(15), 45)
const getLastRow = ({items}: FeedState) => items.length - 1

test('requests the next page on the last five videos', () => {
  const lastRow = getLastRow(withFirstPage)
  expect(getPageToFetch(scrollTo(withFirstPage, lastRow - 5))).toBeUndefined()
  expect(getPageToFetch(scrollTo(withFirstPage, lastRow - 4))).toBe(2)
})

test('requests no other page once all videos have been loaded', () => {
  expect(getPageToFetch(scrollTo(withAllPages, getLastRow(withAllPages)))).toBeUndefined()
})

test('ends on the last video, not before', () => {
  const lastRow = getLastRow(withAllPages)
  expect(isAtEnd(scrollTo(withAllPages, lastRow - 1))).toBe(false)
  expect(isAtEnd(scrollTo(withAllPages, lastRow))).toBe(true)
})

test('requests related videos only if the first video belongs to a product', () => {
  const video = createVideo(1)
  expect(getPageToFetch(open(video))).toBe(1)
  expect(getPageToFetch(open({...video, productId: undefined}))).toBeUndefined()
})

test('ends the feed at an empty page, as videos without a URL never add up to the total', () => {
  const feed = addPage(open(createVideo(0)), 1, [...createVideos(5), createVideo(6, '')], 6)
  // The server's total includes the video without a URL, so one video still seems to follow.
  expect(feed.more).toBe(true)
  expect(addPage(feed, 2, [], 6).more).toBe(false)
})

test('requests a failed page again instead of ending the feed', () => {
  const waiting = feedReducer(scrollTo(withFirstPage, getLastRow(withFirstPage)), {type: 'pageRequested'})
  expect(getPageToFetch(waiting)).toBeUndefined()
  const failed = feedReducer(waiting, {type: 'page', page: 2, response: undefined})
  expect(getPageToFetch(failed)).toBe(2)
  // Each failure makes the delay before the next attempt longer.
  expect(failed.failures).toBe(1)
  expect(isAtEnd(failed)).toBe(false)
})

test("replaces a first row without a video with the server's videos", () => {
  const relatedVideos = createVideos(2)
  expect(addPage(open(createVideo(9, '')), 1, relatedVideos, 2).items).toEqual(relatedVideos)
})

test('keeps a first row without a video if the server has none either', () => {
  const emptyVideo = createVideo(9, '')
  expect(addPage(open(emptyVideo), 1, [], 0).items).toEqual([emptyVideo])
})

test('remembers that the user has left the first video, even when they are back', () => {
  expect(withFirstPage.hasLeftFirstVideo).toBe(false)
  const onSecondVideo = scrollTo(withFirstPage, 1)
  expect(scrollTo(onSecondVideo, 0).hasLeftFirstVideo).toBe(true)
})
