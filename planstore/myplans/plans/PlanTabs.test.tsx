import {fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {PlanTabs} from './PlanTabs'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('switches tabs at most once per 500 ms, and ends on the tab tapped last', () => {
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
