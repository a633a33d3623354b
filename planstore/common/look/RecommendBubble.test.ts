import {expect, test} from 'vitest'
import {getBubblePath} from './RecommendBubble'

const HEIGHT = 32
const TIP_HEIGHT = 8
const CENTERED_TIP_WIDTH = 12
/** Minimum horizontal distance of the tip's peak from its start. */
const MIN_PEAK_DISTANCE = 2
/** Radius of the round ends, which are as high as the bubble without its tip. */
const RADIUS = (HEIGHT - TIP_HEIGHT) / 2

/** Returns the outline of a tip that rises from its start to its peak and falls to its end. */
const drawTip = ({start, peak, end}: {start: number; peak: number; end: number}) =>
  `L${start} ${TIP_HEIGHT}L${peak} 0L${end} ${TIP_HEIGHT}`

test('draws the tip near the start by default', () => {
  // The tip covers 15% to 17.5% of the width.
  expect(getBubblePath(200, HEIGHT)).toContain(drawTip({start: 30, peak: 32.5, end: 35}))
})

test('centers the tip of a narrow bubble, with the peak as close as possible to its default position', () => {
  const width = 60
  const start = (width - CENTERED_TIP_WIDTH) / 2
  // The default peak, at 16.25% of the width, is before the start of the centered tip.
  const centeredTip = drawTip({start, peak: start + MIN_PEAK_DISTANCE, end: start + CENTERED_TIP_WIDTH})
  expect(getBubblePath(width, HEIGHT)).toContain(centeredTip)
})

test('rounds the ends of the bubble', () => {
  const width = 200
  const upperEnd = `L${width - RADIUS} ${TIP_HEIGHT}A${RADIUS} ${RADIUS}`
  expect(getBubblePath(width, HEIGHT)).toContain(upperEnd)
})

test.each([
  ['width', {width: 0, height: 40}],
  ['height below the tip', {width: 200, height: TIP_HEIGHT}],
])('draws no outline for a bubble without any %s', (_case, {width, height}) => {
  expect(getBubblePath(width, height)).toBe('')
})
