import {fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {createTouchable, type Throttle} from './createTouchable'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const press = () => fireEvent.click(screen.getByRole('button'))

test.each<[string, number, Throttle, number[], number]>([
  ['a second press within the window is dropped', 800, true, [0, 500], 1],
  ['a press after the window acts again', 800, true, [0, 900], 2],
  ['the window ends exactly on time', 800, true, [0, 800], 2],
  ['a dropped press does not lengthen the window', 800, true, [0, 500, 900], 2],
  ['each kit has its own window', 300, true, [0, 350], 2],
  ['a number sets the window', 800, 2000, [0, 900, 1900], 1],
  ['false lets every press pass', 800, false, [0, 1, 2], 3],
  ['0 lets every press pass, too', 800, 0, [0, 1, 2], 3],
])('%s', (_case, throttleMs, throttle, times, calls) => {
  const Touchable = createTouchable({throttleMs})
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
  const Touchable = createTouchable({throttleMs: 800})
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

test('a button has its analytics element ID, and ignores presses while it is disabled', () => {
  const Touchable = createTouchable({throttleMs: 800})
  const onPress = vi.fn()
  render(<Touchable elementId="save" disabled onPress={onPress} />)
  expect(screen.getByRole('button').id).toBe('save')
  press()
  expect(onPress).not.toHaveBeenCalled()
})
