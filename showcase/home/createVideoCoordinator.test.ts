import {beforeEach, expect, test, vi} from 'vitest'
import {createVideoCoordinator} from './createVideoCoordinator'

const onShown = vi.fn()
/** Creates a coordinator with four cards. The first product is listed twice, and the last card has no video. */
const setUp = () => {
  const stage = createVideoCoordinator({onShown, gap: 50})
  const takes = {a: vi.fn(), b: vi.fn(), c: vi.fn()}
  for (const [name, top] of [
    ['a', 0],
    ['b', 500],
    ['c', 1000],
    ['d', 3000],
  ] as const)
    stage.updateCard({name, top, height: 400})
  stage.registerVideo('a', {productId: 1, takeOver: takes.a})
  stage.registerVideo('b', {productId: 2, takeOver: takes.b})
  stage.registerVideo('c', {productId: 1, takeOver: takes.c})
  stage.scrolled(0, 800)
  const roles = () => ['a', 'b', 'c', 'd', 'e'].map(name => stage.getRole(name))
  return {stage, takes, roles}
}
beforeEach(() => {
  onShown.mockClear()
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => run())
})

test('plays one video at a time, only while the screen is visible, and reports each product once', () => {
  const {stage, roles} = setUp()
  expect(roles()).toEqual(['next', 'near', 'near', 'far', 'new'])
  stage.open()
  expect(roles()).toEqual(['active', 'next', 'near', 'far', 'new'])
  stage.scrolled(400, 800)
  expect(roles()).toEqual(['next', 'active', 'next', 'far', 'new'])
  stage.scrolled(1000, 800)
  expect(roles()).toEqual(['near', 'next', 'active', 'far', 'new'])
  stage.close()
  stage.scrolled(0, 800)
  expect(stage.getRole('a')).toBe('near')
  expect(onShown.mock.calls).toEqual([[1], [2]])
})

test('after a failure, activates the next video, but allows another attempt', () => {
  const {stage} = setUp()
  stage.open()
  stage.updatePlayback('a', {playing: false, failed: true})
  expect(stage.getRole('b')).toBe('active')
  stage.updatePlayback('a', {playing: true, failed: false})
  stage.scrolled(1, 800)
  expect(stage.getRole('a')).toBe('active')
})

test('plays a video again after it was unmounted, even if its card has not moved', () => {
  const {stage, takes} = setUp()
  const film = {productId: 1, takeOver: takes.a}
  stage.open()
  stage.stop()
  stage.registerVideo('a', film)()
  stage.registerVideo('a', film)
  expect(stage.getRole('a')).toBe('active')
})

test('hands a video back to the card that played it, or to one that is mounted later', () => {
  const {stage, takes} = setUp()
  const film = {productId: '1', start: 20}
  stage.handOver(film)
  stage.updatePlayback('c', {playing: true, failed: false})
  stage.stop()
  stage.handOver(film)
  expect([takes.a.mock.calls, takes.c.mock.calls]).toEqual([[[film]], [[film]]])
  const late = vi.fn()
  stage.handOver({productId: '3', start: 30})
  stage.registerVideo('e', {productId: 3, takeOver: late})()
  stage.registerVideo('e', {productId: 3, takeOver: late})
  expect(late.mock.calls).toEqual([[{productId: '3', start: 30}]])
})
