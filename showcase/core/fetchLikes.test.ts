import {delay} from '@app/runtime/utils/timing'
import {expect, onTestFinished, test, vi} from 'vitest'
import {fetchLikes} from './fetchLikes'
import {productEventInfo} from './services/homeServices'
import type {Likes} from './types'

vi.mock('./services/homeServices')

/** Answers the next request for likes after a delay. */
const respondAfter = (delayMs: number, likes: Likes) =>
  vi.mocked(productEventInfo).mockImplementationOnce(async () => {
    await delay(delayMs)
    return {list: [likes], total: 1}
  })

const firstResponse = {enjoyNum: 1249}
const secondResponse = {enjoyNum: 1250}

// A feed opens once its likes have arrived, and a second tap on the product shouldn't delay that.
test.each([
  ["the first call's", {firstMs: 100, secondMs: 200, expected: firstResponse}],
  ['its own', {firstMs: 200, secondMs: 100, expected: secondResponse}],
])('a second call for the same product returns whichever response arrives first (%s)', async (_case, row) => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  respondAfter(row.firstMs, firstResponse)
  respondAfter(row.secondMs, secondResponse)
  // The same product, as its ID may be a number or a string.
  void fetchLikes(7)
  const likesOfSecondCall = fetchLikes('7')
  await vi.runAllTimersAsync()
  expect(await likesOfSecondCall).toEqual(row.expected)
})

test('returns no likes if the request fails', async () => {
  vi.mocked(productEventInfo).mockRejectedValueOnce({code: ''})
  expect(await fetchLikes(7)).toEqual({})
})
