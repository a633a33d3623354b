import {beforeEach, expect, test, vi} from 'vitest'
import {createVideoCoordinator} from './createVideoCoordinator'

beforeEach(() => void vi.stubGlobal('requestAnimationFrame', (callback: () => void) => callback()))

const VIEWPORT = 800
const positions = {first: 0, second: 500, third: 1000, distant: 3000}
/** The first and the third card show the same product. */
const videos = {first: {productId: 1}, second: {productId: 2}, third: {productId: 1}}

/** Creates a coordinator of four cards, three of them with a video. The screen isn't visible yet. */
function createHome() {
  const onShown = vi.fn()
  const coordinator = createVideoCoordinator({onShown, gap: 50})
  const takeOver = {first: vi.fn(), second: vi.fn(), third: vi.fn()}
  for (const [name, top] of Object.entries(positions)) coordinator.updateCard({name, top, height: 400})
  coordinator.registerVideo('first', {...videos.first, takeOver: takeOver.first})
  coordinator.registerVideo('second', {...videos.second, takeOver: takeOver.second})
  coordinator.registerVideo('third', {...videos.third, takeOver: takeOver.third})
  const scrollTo = (offset: number) => coordinator.scrolled(offset, VIEWPORT)
  scrollTo(0)
  const getPlayingCards = () => Object.keys(positions).filter(name => coordinator.getRole(name) === 'active')
  return {coordinator, scrollTo, getPlayingCards, onShown, takeOver}
}

function openHome() {
  const home = createHome()
  home.coordinator.open()
  return home
}

test.each([
  ['the first card at the top', positions.first, 'first'],
  ['the second card once the first is hardly visible', positions.first + 300, 'second'],
  ['the third card once the second has left the screen', positions.third, 'third'],
])('plays %s', (_case, offset, name) => {
  const {scrollTo, getPlayingCards} = openHome()
  scrollTo(offset)
  expect(getPlayingCards()).toEqual([name])
})

test('plays nothing before the screen is visible', () => {
  const {getPlayingCards} = createHome()
  expect(getPlayingCards()).toEqual([])
})

test('plays nothing after the screen was covered, even if the list moves', () => {
  const {coordinator, scrollTo, getPlayingCards} = openHome()
  coordinator.close()
  scrollTo(1)
  expect(getPlayingCards()).toEqual([])
})

test('lets the first card load its video before the screen is visible', () => {
  const {coordinator} = createHome()
  expect(coordinator.getRole('first')).toBe('next')
})

test('keeps the video loaded that played before the screen was covered', () => {
  const {coordinator, scrollTo} = openHome()
  scrollTo(positions.third)
  coordinator.close()
  expect(coordinator.getRole('third')).toBe('next')
})

test('lets cards load less the further away they are', () => {
  const {coordinator} = openHome()
  expect(coordinator.getRole('second')).toBe('next')
  expect(coordinator.getRole('third')).toBe('near')
  expect(coordinator.getRole('distant')).toBe('far')
  expect(coordinator.getRole('not measured yet')).toBe('new')
})

test('reports each product once, even if it is listed twice', () => {
  const {scrollTo, onShown} = openHome()
  scrollTo(positions.second)
  scrollTo(positions.third)
  expect(onShown.mock.calls).toEqual([[videos.first.productId], [videos.second.productId]])
})

test('plays the next video after a failure', () => {
  const {coordinator} = openHome()
  coordinator.updatePlayback('first', {playing: false, failed: true})
  expect(coordinator.getRole('second')).toBe('active')
})

test('plays a failed video again after the user has retried it', () => {
  const {coordinator, scrollTo} = openHome()
  coordinator.updatePlayback('first', {playing: false, failed: true})
  coordinator.updatePlayback('first', {playing: true, failed: false})
  scrollTo(1)
  expect(coordinator.getRole('first')).toBe('active')
})

test('plays a video again after a refresh, even if its card has not moved', () => {
  const {coordinator, takeOver} = openHome()
  // A refresh stops all videos, and their cards register them again afterwards.
  coordinator.stop()
  coordinator.registerVideo('first', {...videos.first, takeOver: takeOver.first})
  expect(coordinator.getRole('first')).toBe('active')
})

test('passes the playback state of another screen to the first card of the product', () => {
  const {coordinator, takeOver} = createHome()
  // Screens may store an ID as a string that the server has sent as a number.
  const instructions = {productId: '1', start: 20}
  coordinator.handOver(instructions)
  expect(takeOver.first).toHaveBeenCalledExactlyOnceWith(instructions)
  expect(takeOver.third).not.toHaveBeenCalled()
})

test('prefers the card that played last if the product is listed twice', () => {
  const {coordinator, takeOver} = openHome()
  coordinator.updatePlayback('third', {playing: true, failed: false})
  coordinator.stop()
  coordinator.handOver({productId: 1, start: 20})
  expect(takeOver.third).toHaveBeenCalledOnce()
  expect(takeOver.first).not.toHaveBeenCalled()
})

test('passes the playback state to a card that is mounted later, but only once', () => {
  const {coordinator} = openHome()
  const instructions = {productId: 3, start: 30}
  const video = {productId: 3, takeOver: vi.fn()}
  coordinator.handOver(instructions)
  coordinator.registerVideo('late', video)
  coordinator.registerVideo('late', video)
  expect(video.takeOver).toHaveBeenCalledExactlyOnceWith(instructions)
})
