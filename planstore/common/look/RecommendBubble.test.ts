import {expect, test} from 'vitest'
import {getBubblePath} from './RecommendBubble'

const HEIGHT = 32
const TIP_HEIGHT = 8
/** Radius of the round ends, which are as high as the bubble without its tip. */
const RADIUS = (HEIGHT - TIP_HEIGHT) / 2

/** Returns the outline of a tip that rises from its start to its peak and falls to its end. */
const drawTip = ({start, peak, end}: {start: number; peak: number; end: number}) =>
  `L${start} ${TIP_HEIGHT}L${peak} 0L${end} ${TIP_HEIGHT}`

test('draws the tip near the start by default', () => {
  expect(getBubblePath(200, HEIGHT)).toContain(drawTip({start: 30, peak: 32.5, end: 35}))
})

test('centers the tip of a bubble that is too narrow for that, with the peak closer to the start', () => {
  const width = 60
  const middle = width / 2
  const centeredTip = drawTip({start: middle - 6, peak: middle - 4, end: middle + 6})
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
