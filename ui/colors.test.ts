import {expect, test} from 'vitest'
import {alphaHexColor} from './alphaHexColor'
import {colorRgba} from './colorRgba'
import {lighten} from './lighten'
import {withAlpha} from './withAlpha'

test.each([
  ['#F18D00', '#F18D004D'],
  ['#F18D0080', '#F18D004D'],
  ['rgba(241, 141, 0, 0.2)', '#F18D004D'],
  ['none', 'none'],
])('%s at 30 percent opacity is %s', (color, result) => {
  expect(withAlpha(color, '4D')).toBe(result)
})

test.each([
  ['a percentage', {color: '#000000', amount: 30, result: 'rgba(77, 77, 77, 1)'}],
  ['a fraction', {color: '#000000', amount: 0.7, result: 'rgba(179, 179, 179, 1)'}],
  ['100 percent, but keeps its opacity', {color: '#00000080', amount: 100, result: 'rgba(255, 255, 255, 0.502)'}],
])('lightens a color by %s', (_case, {color, amount, result}) => {
  expect(lighten(color, amount)).toBe(result)
})

test.each([
  ['#ABC', 0.5, 'rgba(170,187,204,0.5)'],
  ['#F18D00', 1, 'rgba(241,141,0,1)'],
])('%s with the alpha %d is %s', (color, alpha, result) => {
  expect(colorRgba(color, alpha)).toBe(result)
})

test.each([
  ['RED', 'red'],
  ['#F18D', '#f18d'],
])('%s has neither 3 nor 6 hex digits, so it only becomes lowercase', (color, result) => {
  expect(colorRgba(color, 1)).toBe(result)
})

test.each([
  ['#F18D00', 50, '80F18D00'],
  ['f18d00', 0, '00F18D00'],
])('%s at %d percent opacity is %s on Android', (color, opacity, digits) => {
  expect(alphaHexColor(color, opacity)).toBe(digits)
})

test.each([
  ['#FFF', 50, 'hexadecimal'],
  ['#FFFFFF', 101, 'between 0 and 100'],
  ['#FFFFFF', Number.NaN, 'between 0 and 100'],
])('rejects %s at %d percent opacity', (color, opacity, reason) => {
  expect(() => alphaHexColor(color, opacity)).toThrow(reason)
})
