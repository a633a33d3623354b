/*
 * Tests the look of the plan store through its rendered output: icon sets, checkbox, dialog and
 * scroll tracking. Icons are judged by the number and fill of their SVG paths, the dialog by the
 * order of its callbacks, and tracking by the events that the mocked host records. Apart from the
 * bare icons, components are rendered inside the wrapper from `createScreen`.
 */
import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {mockHost} from '@app/workbench/test/mockHost'
import {fireEvent, render, screen} from '@testing-library/react'
import {type ReactNode, useState} from 'react'
import {expect, test, vi} from 'vitest'
import {DialogModal} from '../dialogs/DialogModal'
import {BusinessUiIcon} from './BusinessUiIcon'
import {PlanCheckbox} from './PlanCheckbox'
import {PlanIcon} from './PlanIcon'
import {TrackedScrollView} from './TrackedScrollView'

// Has to finish before the first render, because the tests look for English texts such as the
// dialog title 'Notice'.
await initI18n({tables: planStoreTables}, 'en-US')

test('renders nothing for an icon name that only the other set has', () => {
  const drawn = (icon: ReactNode) => render(icon).container.querySelectorAll('path').length
  // The search icon consists of three paths, and an unknown name draws none.
  expect([drawn(<PlanIcon name="icon_search" />), drawn(<PlanIcon name="Icon_search" />)]).toEqual([3, 0])
  expect([drawn(<BusinessUiIcon name="icon_search" />), drawn(<BusinessUiIcon name="Icon_search" />)]).toEqual([0, 3])
})

test('fills the circle of a disabled checkbox with colorBg', () => {
  const {container} = render(<PlanIcon {...{name: 'icon_checkbox_disabled', colorBg: 'red'}} />)
  const colors = [...container.querySelectorAll('path')].map(path => path.getAttribute('fill'))
  // Only the ring and the circle are compared. The ring keeps its own gray, as `colorBg` applies
  // to the circle alone.
  expect(colors.slice(0, 2)).toEqual(['#C2C2C2', 'red'])
})

test('leaves a controlled checkbox unchanged until its owner updates it', () => {
  const change = vi.fn()
  render(
    <PlanCheckbox checked={false} onChange={change}>
      Terms
    </PlanCheckbox>,
    {wrapper: createScreen().wrapper},
  )
  fireEvent.click(screen.getByRole('checkbox', {name: 'Terms'}))
  expect(change).toHaveBeenCalledWith({target: {checked: true}})
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('false')
})

/**
 * Holds the visibility of the dialog in state and reports its callbacks by name, so that a test
 * can read the order in which they came.
 */
function Owner({tell}: {tell(word: string): void}) {
  const [isOpen, setOpen] = useState(true)
  const close = () => {
    tell('closed')
    setOpen(false)
  }
  return <DialogModal isVisible={isOpen} content="Activate?" onConfirm={() => tell('confirmed')} onClose={close} />
}

test('closes a dialog once it is answered, then calls onClose', async () => {
  const said: string[] = []
  render(<Owner tell={word => said.push(word)} />, {wrapper: createScreen().wrapper})
  expect(screen.getByRole('heading').textContent).toBe('Notice')
  fireEvent.click(screen.getByTestId('my-modal-confirm'))
  // The text need not be gone right after the click, so this polls until it is.
  await vi.waitFor(() => expect(screen.queryByText('Activate?')).toBeNull())
  // Comparing the whole list also proves that neither callback ran twice.
  expect(said).toEqual(['confirmed', 'closed'])
})

test('sends one event for a screen scrolled to its end, with the screen name of its route', () => {
  vi.useFakeTimers()
  const host = mockHost()
  const {wrapper} = createScreen({name: 'vipStrategyFAQList'})
  const {unmount} = render(<TrackedScrollView testID="page" v_is_shared_device />, {wrapper})
  const page = screen.getByTestId('page')
  Object.defineProperties(page, {scrollHeight: {value: 3000}, offsetHeight: {value: 800}})
  // The second offset is the end of the page, 3000 - 800 = 2200. With only 500 ms between the two,
  // the first must not lead to an event of its own.
  for (const scrollTop of [1000, 2200]) {
    Object.assign(page, {scrollTop})
    fireEvent.scroll(page)
    vi.advanceTimersByTime(500)
  }
  unmount()
  vi.advanceTimersByTime(1000)
  // `toMatchObject` also compares the length of an array, so a second event would fail the test.
  expect(host.records.filter(({event_id}) => event_id === 'v_screen_slide')).toMatchObject([
    {v_screen_name: 'vFAQ', v_page_bottom: 1, v_is_shared_device: '1'},
  ])
})
