import {expect, test} from 'vitest'
import {shrinkPriceFont} from './shrinkPriceFont'

test.each([
  ['too wide', [20, 100, 125], 18],
  ['a little too wide', [16.5, 100, 101], 16],
  ['a line below a larger one', [11, 100, 105, 20], 10.5],
  ['nearly as small as can be', [2.3, 100, 400], 2],
  ['as small as can be', [2, 100, 400], undefined],
  ['not measured', [20, 100, 0], undefined],
  ['without a limit', [20, Number.NaN, 125], undefined],
] as const)('a price that is %s', (_case, [size, limit, measured, reference], next) => {
  expect(shrinkPriceFont(size, limit, measured, reference)).toBe(next)
})
