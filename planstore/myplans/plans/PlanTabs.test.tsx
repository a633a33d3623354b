import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {PlanTabs} from './PlanTabs'

await initI18n({tables: planStoreTables}, 'en-US')
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const MIN_INTERVAL_MS = 500

const tap = (name: string) => fireEvent.click(screen.getByRole('tab', {name}))

function switchToUnusedPlans() {
  const onSelect = vi.fn()
  render(<PlanTabs selected="using" onSelect={onSelect} />)
  tap('Not in Use')
  // The first change uses a timer, too, but without a delay.
  vi.advanceTimersByTime(0)
  return onSelect
}

test('switches to the first tapped tab at once', () => {
  const onSelect = switchToUnusedPlans()
  expect(onSelect).toHaveBeenCalledExactlyOnceWith('waiting')
})

test('switches only to the last of several quickly tapped tabs, after the minimum interval', () => {
  const onSelect = switchToUnusedPlans()
  onSelect.mockClear()
  tap('In Use')
  tap('Not in Use')
  vi.advanceTimersByTime(MIN_INTERVAL_MS - 1)
  expect(onSelect).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(onSelect).toHaveBeenCalledExactlyOnceWith('waiting')
})
