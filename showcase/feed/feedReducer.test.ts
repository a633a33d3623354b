import {expect, test} from 'vitest'
import type {ProductVideo} from '../core/types'
import {type FeedState, feedReducer, getPageToFetch, initialFeedState, isAtEnd} from './feedReducer'
import {getCurrentRow} from './getCurrentRow'

const video = (productId: number, videoUrl = 'v'): ProductVideo => ({
  productId,
  videoUrl,
  videoMainTitle: '',
  videoSubTitle: '',
})
const videos = (count: number, from = 1) => Array.from({length: count}, (_, at) => video(from + at))
const go = (feed: FeedState, index: number) => feedReducer(feed, {type: 'current', index})
const opened = (first: ProductVideo) => feedReducer(initialFeedState, {type: 'opened', first})
const page = (feed: FeedState, number: number, list: ProductVideo[], total: number) =>
  feedReducer(feed, {type: 'page', page: number, response: {list, total}})

test('with 45 videos, requests page 2 at row 26, ends at row 45 and never requests page 3', () => {
  let feed = page(opened(video(0)), 1, videos(30), 45)
  expect([getPageToFetch(go(feed, 25)), getPageToFetch(go(feed, 26))]).toEqual([undefined, 2])
  feed = page(go(feed, 26), 2, videos(15, 31), 45)
  expect([feed.items.length, feed.more, getPageToFetch(go(feed, 45))]).toEqual([46, false, undefined])
  expect([isAtEnd(go(feed, 45)), isAtEnd(go(feed, 44))]).toEqual([true, false])
})

test('requests related videos only if the first video has a product', () => {
  const {productId: _none, ...film} = video(0)
  expect([getPageToFetch(opened(video(0))), getPageToFetch(opened(film))]).toEqual([1, undefined])
})

test('ends the feed at an empty page, as videos without a URL never add up to the total', () => {
  const feed = page(initialFeedState, 1, [...videos(5), video(6, '')], 6)
  expect(feed.more).toBe(true)
  expect(page(feed, 2, [], 6).more).toBe(false)
})

test("requests a failed page again, and doesn't take it for the end", () => {
  const feed = go(page(opened(video(0)), 1, videos(30), 45), 30)
  const failed = feedReducer(feedReducer(feed, {type: 'pageRequested'}), {type: 'page', page: 2, response: undefined})
  expect([getPageToFetch(failed), failed.failures, isAtEnd(failed)]).toEqual([2, 1, false])
})

test("replaces a first row without a video with the server's videos", () => {
  const empty = opened(video(9, ''))
  expect(page(empty, 1, videos(2), 2).items.map(({productId}) => productId)).toEqual([1, 2])
  expect(page(empty, 1, [], 0).items).toHaveLength(1)
})

test('remembers that the user has left the first video, even when they are back', () => {
  const feed = {...initialFeedState, items: videos(3)}
  expect([feed, go(feed, 1), go(go(feed, 1), 0)].map(({hasLeftFirstVideo}) => hasLeftFirstVideo)).toEqual([
    false,
    true,
    true,
  ])
})

test('changes the current row only when another one is the only visible row', () => {
  expect([getCurrentRow([3], 2), getCurrentRow([], 2), getCurrentRow([2, 3], 2)]).toEqual([3, 2, 2])
})
