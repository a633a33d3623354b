import {expect, test} from 'vitest'
import {isolateNumbers, LTR_END, LTR_START} from './isolateNumbers'

const ltr = (number: string) => LTR_START + number + LTR_END

test.each([
  ['Starting at $3.99/day', `Starting at ${ltr('$3.99')}/day`],
  ['30% off', `${ltr('30%')} off`],
  ['-5 ℃', ltr('-5 ℃')],
  // The point between two left-to-right numbers also runs left to right, so the price stays in order.
  ['1,299.00', `${ltr('1,299')}.${ltr('00')}`],
])('marks the numbers in "%s" as left-to-right in RTL text', (text, isolated) => {
  expect(isolateNumbers(text, true)).toBe(isolated)
})

test('leaves other text unchanged', () => {
  expect(isolateNumbers('30% off', false)).toBe('30% off')
})
