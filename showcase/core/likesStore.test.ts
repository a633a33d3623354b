import {expect, test, vi} from 'vitest'
import {createLikesStore, fetchLikes} from './likesStore'

const answers: ((answer: object) => void)[] = vi.hoisted(() => [])
vi.mock('./services/homeServices', () => ({productEventInfo: () => new Promise(answer => answers.push(answer))}))

const none = {enjoyFlag: 0, enjoyNum: 1249}
const mine = {enjoyFlag: 1, enjoyNum: 1250}

test('counts a like only once for all screens, and never returns a negative count', () => {
  const likes = createLikesStore()
  likes.beginRequest()(7, none)
  likes.setLike('7', 1, {})
  likes.setLike(7, 1, {})
  expect(likes.read('7')).toEqual(mine)
  likes.setLike(8, 0, {enjoyFlag: 1, enjoyNum: 0})
  expect(likes.read(8)).toEqual({enjoyFlag: 0, enjoyNum: 0})
})

test('keeps a like when the response to an earlier request arrives late, but accepts that to a later one', () => {
  const likes = createLikesStore()
  const early = likes.beginRequest()
  likes.setLike(7, 1, none)
  early(7, none)
  expect(likes.read(7)).toEqual(mine)
  const later = likes.beginRequest()
  later(7, {enjoyFlag: 1, enjoyNum: 1300})
  later(7, {})
  expect(likes.read(7)).toEqual({enjoyFlag: 1, enjoyNum: 1300})
})

test('when a product is requested twice, takes the first response to arrive', async () => {
  for (const first of [0, 1]) {
    answers.length = 0
    void fetchLikes(201)
    const again = fetchLikes('201')
    answers[first]?.({list: [{enjoyNum: first}]})
    expect(await again).toEqual({enjoyNum: first})
  }
})
