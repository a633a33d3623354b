import {fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {PlanTabs} from './PlanTabs'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('whoever taps to and fro ends on the tab that they tapped last, with one switch in half a second', () => {
  const onSelect = vi.fn()
  render(<PlanTabs selected="using" onSelect={onSelect} />)
  const [using, waiting] = screen.getAllByRole('tab') as [HTMLElement, HTMLElement]
  for (const tab of [waiting, using, waiting, using]) {
    fireEvent.click(tab)
    vi.advanceTimersByTime(100)
  }
  expect(onSelect.mock.calls).toEqual([['waiting']])
  vi.advanceTimersByTime(100)
  expect(onSelect.mock.calls).toEqual([['waiting'], ['using']])
})
