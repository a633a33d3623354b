import {expect, test} from 'vitest'
import {lighten} from './lighten'
import {withAlpha} from './withAlpha'

test.each([
  ['#F18D00', '#F18D004D'],
  ['#F18D0080', '#F18D004D'],
  ['rgba(241, 141, 0, 0.2)', '#F18D004D'],
  ['none', 'none'],
])('%s at another opacity is %s', (color, result) => {
  expect(withAlpha(color, '4D')).toBe(result)
})

test.each([
  ['#000000', 30, 'rgba(77, 77, 77, 1)'],
  ['#000000', 0.7, 'rgba(179, 179, 179, 1)'],
  ['#00000080', 100, 'rgba(255, 255, 255, 0.502)'],
])('%s lightened by %d is %s', (color, amount, result) => {
  expect(lighten(color, amount)).toBe(result)
})
