import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {PlanTabs} from './PlanTabs'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('switches tabs at most once per 500 ms, and ends on the tab tapped last', () => {
  const onSelect = vi.fn()
  render(<PlanTabs selected="using" onSelect={onSelect} />)
  const tap = (name: string) => fireEvent.click(screen.getByRole('tab', {name}))
  tap('Not in Use')
  vi.advanceTimersByTime(0)
  expect(onSelect.mock.calls).toEqual([['waiting']])

  tap('In Use')
  tap('Not in Use')
  tap('In Use')
  vi.advanceTimersByTime(499)
  expect(onSelect).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(1)
  expect(onSelect.mock.calls).toEqual([['waiting'], ['using']])
})
