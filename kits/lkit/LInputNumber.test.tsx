import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {LInputNumber} from './LInputNumber'

const field = () => screen.getByRole<HTMLInputElement>('textbox')
const tap = (button: 'minus' | 'plus') => fireEvent.click(screen.getByLabelText(button))
const type = (text: string) => fireEvent.change(field(), {target: {value: text}})

test('the plus button adds one step', () => {
  const onIncrease = vi.fn()
  render(<LInputNumber value={10} step={5} onIncrease={onIncrease} />)
  tap('plus')
  expect(field().value).toBe('15')
  expect(onIncrease).toHaveBeenCalledExactlyOnceWith(15)
})

test('the minus button subtracts one step', () => {
  const onDecrease = vi.fn()
  render(<LInputNumber value={10} step={5} onDecrease={onDecrease} />)
  tap('minus')
  expect(field().value).toBe('5')
  expect(onDecrease).toHaveBeenCalledExactlyOnceWith(5)
})

test('the plus button reports an error instead of exceeding the maximum', () => {
  const onIncrease = vi.fn()
  const onError = vi.fn()
  render(<LInputNumber value={10} step={5} maxValue={12} onIncrease={onIncrease} onError={onError} />)
  tap('plus')
  expect(field().value).toBe('10')
  expect(onIncrease).not.toHaveBeenCalled()
  expect(onError).toHaveBeenCalledExactlyOnceWith({type: 'OVER', errorValue: 15})
})

test('the minus button reports an error instead of going below 0, the default minimum', () => {
  const onDecrease = vi.fn()
  const onError = vi.fn()
  render(<LInputNumber value={2} step={5} onDecrease={onDecrease} onError={onError} />)
  tap('minus')
  expect(field().value).toBe('2')
  expect(onDecrease).not.toHaveBeenCalled()
  expect(onError).toHaveBeenCalledExactlyOnceWith({type: 'LOW', errorValue: -3})
})

test('counts from 0 in steps of 1 by default', () => {
  render(<LInputNumber />)
  tap('plus')
  expect(field().value).toBe('1')
})

test('counts from defaultValue if there is no value', () => {
  render(<LInputNumber defaultValue={4} />)
  tap('plus')
  expect(field().value).toBe('5')
})

test('ignores taps on its buttons when disabled', () => {
  const onIncrease = vi.fn()
  render(<LInputNumber value={3} disabled onIncrease={onIncrease} />)
  tap('plus')
  expect(field().value).toBe('3')
  expect(onIncrease).not.toHaveBeenCalled()
})

test.each([
  {typed: '7 apples', shown: '7'},
  {typed: '-', shown: '0'},
  {typed: '', shown: '0'},
])('shows the number that the typed text begins with, or else 0: $typed becomes $shown', ({typed, shown}) => {
  render(<LInputNumber value={5} />)
  type(typed)
  expect(field().value).toBe(shown)
})

test.each([
  ['a number below the minimum', {typed: '0', corrected: 1}],
  ['a number within the limits', {typed: '7', corrected: 7}],
  ['a number above 9999, the default maximum', {typed: '12345', corrected: 9999}],
])('applies the limits only when the field loses focus: %s', (_case, {typed, corrected}) => {
  const onBlur = vi.fn()
  render(<LInputNumber value={5} minValue={1} onBlur={onBlur} />)
  type(typed)
  expect(field().value).toBe(typed)
  fireEvent.blur(field())
  expect(field().value).toBe(String(corrected))
  expect(onBlur).toHaveBeenCalledExactlyOnceWith(corrected)
})

test('shows a changed value prop without calling onIncrease', () => {
  const onIncrease = vi.fn()
  const {rerender} = render(<LInputNumber value={3} onIncrease={onIncrease} />)
  rerender(<LInputNumber value={8} onIncrease={onIncrease} />)
  expect(field().value).toBe('8')
  expect(onIncrease).not.toHaveBeenCalled()
})
