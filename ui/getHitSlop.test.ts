import {expect, test} from 'vitest'
import {getHitSlop} from './getHitSlop'

test.each([
  ['an icon smaller than 44 by 44 points', {width: 24, height: 32}, {top: 6, bottom: 6, left: 10, right: 10}],
  ['a large button', {width: 200, height: 44}, undefined],
])('returns the hit slop that %s needs', (_case, style, room) => {
  expect(getHitSlop(style)).toEqual(room)
})

test('adds no hit slop to a text without a width, because it would cover the lines around it', () => {
  expect(getHitSlop({height: 20})).toBeUndefined()
})
