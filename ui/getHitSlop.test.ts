import {expect, test} from 'vitest'
import {getHitSlop} from './getHitSlop'

test.each([
  ['a small icon', {width: 24, height: 32}, {top: 6, bottom: 6, left: 10, right: 10}],
  ['a large button', {width: 200, height: 44}, undefined],
  ['a line of text without a width', {height: 20}, undefined],
])('returns the hit slop that %s needs', (_case, style, room) => {
  expect(getHitSlop(style)).toEqual(room)
})
