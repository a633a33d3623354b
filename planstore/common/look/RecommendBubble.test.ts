import {expect, test} from 'vitest'
import {getBubblePath} from './RecommendBubble'

test.each([
  ['near the start', {width: 200, outline: 'M12 8L30 8L32.5 0L35 8L188 8A12 12'}],
  ['in the center of a bubble that is too narrow for that', {width: 60, outline: 'M12 8L24 8L26 0L36 8'}],
])('draws the tip %s', (_case, {width, outline}) => {
  expect(getBubblePath(width, 32)).toContain(outline)
})

test.each([
  ['width', {width: 0, height: 40}],
  ['height below the tip', {width: 200, height: 8}],
])('draws no outline for a bubble without any %s', (_case, {width, height}) => {
  expect(getBubblePath(width, height)).toBe('')
})
