import {expect, test} from 'vitest'
import {getLikeButtonBottom, getLikeButtonLift} from './getLikeButtonLift'

const page = {height: 844, insetBottom: 34}
const BUTTON_HEIGHT = 61
const CONTROLS_HEIGHT = 44
/**
 * How far the like button moves up for the scroll-to-top button, which appears once the page is scrolled by more than
 * the screen's height.
 */
const ROOM_FOR_SCROLL_TOP_BUTTON = 72

function coversControls(offset: number, videoBottom: number): boolean {
  const lift = getLikeButtonLift(offset, {...page, videoBottom})
  const buttonBottom = page.height - getLikeButtonBottom(page.insetBottom) - lift
  const buttonTop = buttonBottom - BUTTON_HEIGHT
  const controlsBottom = videoBottom - offset
  const controlsTop = controlsBottom - CONTROLS_HEIGHT
  return buttonTop < controlsBottom && controlsTop < buttonBottom
}

test.each([
  ['short', 300],
  ['high', 760],
  ['very high', 900],
])('the like button never covers the controls of a %s video', (_height, videoBottom) => {
  const offsets = Array.from({length: page.height}, (_, offset) => offset)
  const badOffsets = offsets.filter(offset => coversControls(offset, videoBottom))
  expect(badOffsets).toEqual([])
})

test('the like button stays in place below a short video', () => {
  expect(getLikeButtonLift(0, {...page, videoBottom: 300})).toBe(0)
})

test('the like button makes room for the scroll-to-top button', () => {
  expect(getLikeButtonLift(page.height + 1, {...page, videoBottom: 300})).toBe(ROOM_FOR_SCROLL_TOP_BUTTON)
})
