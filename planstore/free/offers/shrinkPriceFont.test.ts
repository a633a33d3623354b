import {expect, test} from 'vitest'
import {shrinkPriceFont} from './shrinkPriceFont'

const MIN_FONT_SIZE = 2

test.each([
  // A size of 16 would fit. If 18 is still too wide, the price shrinks again.
  ['halfway to the size that fits', {fontSize: 20, maxWidth: 100, measuredWidth: 125}, 18],
  ['by at least half a point', {fontSize: 16.5, maxWidth: 100, measuredWidth: 101}, 16],
  [
    'only by half a point if it is shown below a larger price',
    {fontSize: 11, mainFontSize: 20, maxWidth: 100, measuredWidth: 200},
    10.5,
  ],
  ['to no less than the minimum', {fontSize: 2.3, maxWidth: 100, measuredWidth: 400}, MIN_FONT_SIZE],
])('shrinks the font of a price that is too wide %s', (_case, price, nextSize) => {
  expect(shrinkPriceFont(price)).toBe(nextSize)
})

test.each([
  ['has the minimum size', {fontSize: MIN_FONT_SIZE, maxWidth: 100, measuredWidth: 400}],
  ["hasn't been measured yet", {fontSize: 20, maxWidth: 100, measuredWidth: 0}],
  ['has no width limit', {fontSize: 20, maxWidth: Number.POSITIVE_INFINITY, measuredWidth: 125}],
])("doesn't shrink the font of a price that %s", (_case, price) => {
  expect(shrinkPriceFont(price)).toBeUndefined()
})
