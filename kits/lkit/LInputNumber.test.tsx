import {act, fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {LInputNumber, type LInputNumberProps} from './LInputNumber'

beforeEach(() => {
  vi.useFakeTimers({toFake: ['performance', 'setTimeout']})
})
afterEach(() => {
  vi.useRealTimers()
})

const field = () => screen.getByRole('textbox') as HTMLInputElement
const press = (name: string) => {
  fireEvent.click(screen.getByLabelText(name))
  act(() => vi.advanceTimersByTime(900))
}
const handlers = () => ({onDecrease: vi.fn(), onIncrease: vi.fn(), onError: vi.fn(), onBlur: vi.fn()})

test.each<
  [string, LInputNumberProps, 'minus' | 'plus', string, Partial<Record<keyof ReturnType<typeof handlers>, unknown>>]
>([
  ['adds one', {}, 'plus', '1', {onIncrease: 1}],
  ['subtracts one step', {value: 10, step: 5}, 'minus', '5', {onDecrease: 5}],
  ['reports an error instead of going below the minimum', {}, 'minus', '0', {onError: {type: 'LOW', errorValue: -1}}],
  [
    'reports an error instead of going above the maximum',
    {value: 10, step: 5, maxValue: 12},
    'plus',
    '10',
    {onError: {type: 'OVER', errorValue: 15}},
  ],
  ['starts with the default value', {defaultValue: 4}, 'plus', '5', {onIncrease: 5}],
  ['ignores taps when disabled', {value: 3, disabled: true}, 'plus', '3', {}],
])('%s', (_case, props, button, shown, calls) => {
  const heard = handlers()
  render(<LInputNumber {...props} {...heard} />)
  press(button)
  expect(field().value).toBe(shown)
  for (const [name, handler] of Object.entries(heard)) {
    expect(handler.mock.calls).toEqual(name in calls ? [[calls[name as keyof typeof calls]]] : [])
  }
})

test.each([
  ['12345', '12345', 9999],
  ['7 apples', '7', 7],
  ['-', '0', 1],
  ['', '0', 1],
])('typing "%s" shows %s, and %d after losing focus', (typed, shown, left) => {
  const {onBlur} = handlers()
  render(<LInputNumber value={5} minValue={1} onBlur={onBlur} />)
  fireEvent.change(field(), {target: {value: typed}})
  expect(field().value).toBe(shown)
  expect(onBlur).not.toHaveBeenCalled()
  fireEvent.blur(field())
  expect(field().value).toBe(String(left))
  expect(onBlur.mock.calls).toEqual([[left]])
})

test('shows a changed value prop without calling onIncrease', () => {
  const heard = handlers()
  const {rerender} = render(<LInputNumber value={3} {...heard} />)
  rerender(<LInputNumber value={8} {...heard} />)
  expect(field().value).toBe('8')
  expect(heard.onIncrease).not.toHaveBeenCalled()
})
