import {expect, test} from 'vitest'
import {getWeatherMenu} from './getWeatherMenu'

test.each([
  [1, false, [1, 2, 4, 5, 3]],
  [1, true, [1, 2, 4, 5]],
  [2, false, [1, 2, 4]],
  [2, true, [1, 2]],
] as const)('lists the kinds of conditions for type %i, mainland: %s', (type, isMainland, kinds) => {
  expect(getWeatherMenu(type, isMainland)).toEqual(kinds)
})
