import {fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {type Throttle, Touchable} from './Touchable'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const press = () => fireEvent.click(screen.getByRole('button'))

test.each<[string, Throttle, number[], number]>([
  ['a second press within the throttle window is dropped', true, [0, 500], 1],
  ['a press after the throttle window is handled', true, [0, 900], 2],
  ['a press at the exact end of the throttle window is handled', true, [0, 800], 2],
  ["a dropped press doesn't extend the throttle window", true, [0, 500, 900], 2],
  ['a number sets the throttle window', 2000, [0, 900, 1900], 1],
  ['false disables throttling', false, [0, 1, 2], 3],
  ['0 disables throttling', 0, [0, 1, 2], 3],
])('%s', (_case, throttle, times, calls) => {
  const onPress = vi.fn()
  render(<Touchable throttle={throttle} onPress={onPress} />)
  let now = 0
  for (const time of times) {
    vi.advanceTimersByTime(time - now)
    now = time
    press()
  }
  expect(onPress).toHaveBeenCalledTimes(calls)
})

test("calls the latest handler, and still works after the phone's clock was set back", () => {
  const [early, late] = [vi.fn(), vi.fn()]
  const {rerender} = render(<Touchable onPress={early} />)
  press()
  rerender(<Touchable onPress={late} />)
  vi.setSystemTime(Date.now() - 3_600_000)
  vi.advanceTimersByTime(900)
  press()
  expect(early).toHaveBeenCalledTimes(1)
  expect(late).toHaveBeenCalledTimes(1)
})

test('a button has the analytics element ID as its ID, and ignores presses while it is disabled', () => {
  const onPress = vi.fn()
  render(<Touchable elementId="save" disabled onPress={onPress} />)
  expect(screen.getByRole('button').id).toBe('save')
  press()
  expect(onPress).not.toHaveBeenCalled()
})
