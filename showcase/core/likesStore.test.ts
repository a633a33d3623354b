import {expect, test} from 'vitest'
import {createLikesStore} from './likesStore'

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
