import {createScreen} from '@app/workbench/test/createScreen'
import {mockHost} from '@app/workbench/test/mockHost'
import {fireEvent, render, screen} from '@testing-library/react'
import {expect, onTestFinished, test, vi} from 'vitest'
import {TrackedScrollView} from './TrackedScrollView'

const CONTENT_HEIGHT = 3000
const VISIBLE_HEIGHT = 800
/** Time without scrolling after which the event is sent. */
const REPORT_DELAY_MS = 1000

test('reports once, under the name of its screen, that the user scrolled to the end before leaving', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const host = mockHost()
  const {wrapper} = createScreen({name: 'vipStrategyFAQList'})
  const {unmount} = render(<TrackedScrollView testID="page" v_is_shared_device />, {wrapper})
  const page = screen.getByTestId('page')
  Object.defineProperties(page, {scrollHeight: {value: CONTENT_HEIGHT}, offsetHeight: {value: VISIBLE_HEIGHT}})

  for (const scrollTop of [1000, CONTENT_HEIGHT - VISIBLE_HEIGHT]) {
    page.scrollTop = scrollTop
    fireEvent.scroll(page)
    vi.advanceTimersByTime(REPORT_DELAY_MS / 2)
  }
  unmount()
  vi.advanceTimersByTime(REPORT_DELAY_MS)
  expect(host.records.filter(({event_id}) => event_id === 'v_screen_slide')).toMatchObject([
    {v_screen_name: 'vFAQ', v_page_bottom: 1, v_is_shared_device: '1'},
  ])
})
