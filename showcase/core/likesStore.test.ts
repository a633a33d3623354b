import {delay} from '@app/runtime/utils/timing'
import {expect, onTestFinished, test, vi} from 'vitest'
import {fetchLikes} from './fetchLikes'
import {createLikesStore} from './likesStore'
import {productEventInfo} from './services/homeServices'
import type {Likes} from './types'

vi.mock('./services/homeServices')

const LIKE = 1
const REMOVE_LIKE = 0

const notLiked = {enjoyFlag: 0, enjoyNum: 1249}
const liked = {enjoyFlag: 1, enjoyNum: 1250}

test('counts a like once, even if two screens report it', () => {
  const store = createLikesStore()
  store.setLike(7, LIKE, notLiked)
  store.setLike(7, LIKE, notLiked)
  expect(store.read(7)).toEqual(liked)
})

test('adds a like to the stored count, not to an older one on the screen', () => {
  const store = createLikesStore()
  const storeResponse = store.beginRequest()
  storeResponse(7, notLiked)
  store.setLike(7, LIKE, {enjoyFlag: 0, enjoyNum: 1000})
  expect(store.read(7)).toEqual(liked)
})

test('never stores a negative count', () => {
  const store = createLikesStore()
  store.setLike(7, REMOVE_LIKE, {enjoyFlag: 1, enjoyNum: 0})
  expect(store.read(7)).toEqual({enjoyFlag: 0, enjoyNum: 0})
})

test('finds a product by its ID as a number or a string', () => {
  const store = createLikesStore()
  store.setLike(7, LIKE, notLiked)
  expect(store.read('7')).toEqual(liked)
})

test('ignores the response to a request that was sent before the like', () => {
  const store = createLikesStore()
  const storeResponse = store.beginRequest()
  store.setLike(7, LIKE, notLiked)
  storeResponse(7, notLiked)
  expect(store.read(7)).toEqual(liked)
})

test('accepts the response to a request that was sent after the like', () => {
  const store = createLikesStore()
  store.setLike(7, LIKE, notLiked)
  const storeResponse = store.beginRequest()
  storeResponse(7, {enjoyFlag: 1, enjoyNum: 1300})
  expect(store.read(7)).toEqual({enjoyFlag: 1, enjoyNum: 1300})
})

test('keeps the stored likes if a response has none', () => {
  const store = createLikesStore()
  const storeResponse = store.beginRequest()
  storeResponse(7, liked)
  storeResponse(7, {})
  expect(store.read(7)).toEqual(liked)
})

/** Answers the next request for likes after a delay. */
const respondAfter = (delayMs: number, likes: Likes) =>
  vi.mocked(productEventInfo).mockImplementationOnce(async () => {
    await delay(delayMs)
    return {list: [likes], total: 1}
  })

const earlierResponse = {enjoyNum: 1249}
const laterResponse = {enjoyNum: 1250}

test.each([
  ['earlier', {earlierMs: 100, laterMs: 200, expected: earlierResponse}],
  ['later', {earlierMs: 200, laterMs: 100, expected: laterResponse}],
])('if a product is requested twice, uses the response that arrives first: the %s one', async (_case, row) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  respondAfter(row.earlierMs, earlierResponse)
  respondAfter(row.laterMs, laterResponse)
  void fetchLikes(7)
  const likes = fetchLikes('7')
  await vi.runAllTimersAsync()
  expect(await likes).toEqual(row.expected)
})
