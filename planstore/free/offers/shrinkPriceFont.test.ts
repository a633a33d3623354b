import {expect, test} from 'vitest'
import {shrinkPriceFont} from './shrinkPriceFont'

test.each([
  ['too wide', [20, 100, 125], 18],
  ['slightly too wide', [16.5, 100, 101], 16],
  ['shown under a larger one', [11, 100, 105, 20], 10.5],
  ['close to the minimum size', [2.3, 100, 400], 2],
  ['at the minimum size', [2, 100, 400], undefined],
  ['not measured yet', [20, 100, 0], undefined],
  ['without a width limit', [20, Number.NaN, 125], undefined],
] as const)(
  'calculates the next font size for a price that is %s',
  (_case, [fontSize, maxWidth, measuredWidth, mainFontSize], next) => {
    expect(shrinkPriceFont({fontSize, maxWidth, measuredWidth, mainFontSize})).toBe(next)
  },
)
