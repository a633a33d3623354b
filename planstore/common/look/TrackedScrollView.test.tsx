/*
 * Checks the scroll report as the mocked host records it. `openFaqs` renders a page of fixed size
 * on fake timers and returns functions to scroll, leave and read the reports, so a test only has
 * to move the clock.
 */
import {createScreen} from '@app/workbench/test/createScreen'
import {mockHost} from '@app/workbench/test/mockHost'
import {fireEvent, render, screen} from '@testing-library/react'
import {expect, onTestFinished, test, vi} from 'vitest'
import {TrackedScrollView} from './TrackedScrollView'

const CONTENT_HEIGHT = 3000
const VISIBLE_HEIGHT = 800
// The report is sent after a second without scrolling.
const SHORT_PAUSE_MS = 500
const LONG_PAUSE_MS = 1500

/** Opens the list of FAQs for a shared camera. */
function openFaqs() {
  vi.useFakeTimers()
  // Registered before anything can fail, so the real clock also returns after a failed test.
  onTestFinished(() => void vi.useRealTimers())
  const host = mockHost()
  const {wrapper} = createScreen({name: 'vipStrategyFAQList'})
  const {unmount} = render(<TrackedScrollView testID="page" v_is_shared_device />, {wrapper})
  const page = screen.getByTestId('page')
  // The test DOM does no layout, so the heights are set by hand.
  Object.defineProperties(page, {scrollHeight: {value: CONTENT_HEIGHT}, offsetHeight: {value: VISIBLE_HEIGHT}})
  return {
    leave: unmount,
    scrollTo(offset: number) {
      page.scrollTop = offset
      fireEvent.scroll(page)
    },
    getReports: () => host.records.filter(({event_id}) => event_id === 'v_screen_slide'),
  }
}

/**
 * Largest scroll offset: 3000 - 800 = 2200.
 */
const END = CONTENT_HEIGHT - VISIBLE_HEIGHT

test('reports only once how far the user has scrolled, although they paused on the way', () => {
  const {scrollTo, getReports} = openFaqs()
  scrollTo(END / 2)
  // The pause at 1100 is too short for a report of its own.
  vi.advanceTimersByTime(SHORT_PAUSE_MS)
  scrollTo(END)
  vi.advanceTimersByTime(LONG_PAUSE_MS)
  expect(getReports()).toMatchObject([{v_page_bottom: 1}])
})

test('names the screen in the report, even if the user has left it in the meantime', () => {
  const {scrollTo, leave, getReports} = openFaqs()
  scrollTo(END)
  // Leaves before the delay has passed, while the report is still due.
  leave()
  vi.advanceTimersByTime(LONG_PAUSE_MS)
  expect(getReports()).toMatchObject([{v_screen_name: 'vFAQ', v_is_shared_device: '1'}])
})
