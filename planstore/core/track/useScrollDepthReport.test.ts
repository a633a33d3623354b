import {expect, test} from 'vitest'
import {getScrollDepth} from './useScrollDepthReport'

const SCREEN_HEIGHT = 640
const VIEW_HEIGHT = 600
const CONTENT_HEIGHT = 1800

const PARTLY_SCROLLED = 0
const AT_BOTTOM = 1

test.each([
  ['no scroll depth up to a quarter of the screen', {y: SCREEN_HEIGHT / 4, depth: undefined}],
  ['"partly" after more than a quarter of the screen', {y: SCREEN_HEIGHT / 4 + 1, depth: PARTLY_SCROLLED}],
  ['"at the bottom" five points before the end', {y: CONTENT_HEIGHT - VIEW_HEIGHT - 5, depth: AT_BOTTOM}],
])('reports %s', (_case, {y, depth}) => {
  const frame = {
    contentOffset: {x: 0, y},
    layoutMeasurement: {width: 1, height: VIEW_HEIGHT},
    contentSize: {width: 1, height: CONTENT_HEIGHT},
  }
  expect(getScrollDepth(frame, SCREEN_HEIGHT)).toBe(depth)
})
