import {expect, test, vi} from 'vitest'
import {createLikes, likesOf} from './likes'

const answers: ((answer: object) => void)[] = vi.hoisted(() => [])
vi.mock('./services/homeServices', () => ({productEventInfo: () => new Promise(answer => answers.push(answer))}))

const none = {enjoyFlag: 0, enjoyNum: 1249}
const mine = {enjoyFlag: 1, enjoyNum: 1250}

test('counts a like once for all screens, and never drops below 0', () => {
  const likes = createLikes()
  likes.asking()(7, none)
  likes.note('7', 1, {})
  likes.note(7, 1, {})
  expect(likes.read('7')).toEqual(mine)
  likes.note(8, 0, {enjoyFlag: 1, enjoyNum: 0})
  expect(likes.read(8)).toEqual({enjoyFlag: 0, enjoyNum: 0})
})

test('keeps a like when an earlier request is answered late, and accepts responses to later ones', () => {
  const likes = createLikes()
  const early = likes.asking()
  likes.note(7, 1, none)
  early(7, none)
  expect(likes.read(7)).toEqual(mine)
  const later = likes.asking()
  later(7, {enjoyFlag: 1, enjoyNum: 1300})
  later(7, {})
  expect(likes.read(7)).toEqual({enjoyFlag: 1, enjoyNum: 1300})
})

test('when a product is requested twice, takes the first response to arrive', async () => {
  for (const first of [0, 1]) {
    answers.length = 0
    void likesOf(201)
    const again = likesOf('201')
    answers[first]?.({list: [{enjoyNum: first}]})
    expect(await again).toEqual({enjoyNum: first})
  }
})
