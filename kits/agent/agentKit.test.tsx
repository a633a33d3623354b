import {getColors} from '@app/runtime/theme/getColors'
import {OverlayHost} from '@app/ui/OverlayHost'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {Button, Input, Text, Toast, Tooltip} from './agentKit'
import {getTooltipPosition} from './getTooltipPosition'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test("an input rejects text that doesn't match, truncates text that is too long, and can be cleared", () => {
  const heard = vi.fn()
  render(<Input value="12" onChangeText={heard} reg={/^\d+$/} maxLength={5} placeholder="code" />)
  const field = screen.getByPlaceholderText<HTMLInputElement>('code')
  fireEvent.change(field, {target: {value: '12a'}})
  expect([field.value, heard.mock.calls]).toEqual(['12', []])
  fireEvent.change(field, {target: {value: '12345678'}})
  expect([field.value, heard.mock.lastCall]).toEqual(['12345', ['12345']])
  fireEvent.click(screen.getByLabelText('clear'))
  expect([field.value, heard.mock.lastCall]).toEqual(['', ['']])
})

test('a toast without a duration disappears after 1.5 seconds, and a loading toast stays', () => {
  render(<OverlayHost />)
  act(() => Toast.info('Sent', 0))
  act(() => Toast.loading('Wait'))
  act(() => void vi.advanceTimersByTime(1600))
  expect([screen.queryByText('Sent'), screen.queryByText('Wait')]).toEqual([null, expect.anything()])
  act(() => Toast.remove())
  expect(screen.queryByText('Wait')).toBeNull()
})

test.each([
  ['is below an element near the top', {y: 100}, {above: false, top: 158}],
  ['is above an element further down', {y: 400}, {above: true, top: 358}],
  ['is in the middle of the screen if the element fills it', {y: -95, height: 1035}, {above: false, top: 422}],
  ['stays on the screen next to an element at the edge', {x: 360, y: 400}, {start: 246}],
])('the copy bubble %s', (_case, at, place) => {
  const element = {x: 20, width: 30, height: 50, ...at}
  const screenSize = {width: 390, height: 844, rtl: false, statusBarHeight: 0, headerBottom: 133}
  expect(getTooltipPosition(element, {width: 132, height: 34, gap: 8}, screenSize)).toMatchObject(place)
})

test("the copy bubble opens on a press and copies once, but doesn't open while an answer is being typed out", () => {
  const copy = vi.fn()
  const bubble = (printing: boolean) => (
    <OverlayHost>
      <Tooltip popover="Copy" colors={getColors('light')} onCopy={copy} printing={printing}>
        <Text>Hello</Text>
      </Tooltip>
    </OverlayHost>
  )
  const {rerender} = render(bubble(true))
  fireEvent.click(screen.getByText('Hello'))
  expect(screen.queryByText('Copy')).toBeNull()
  rerender(bubble(false))
  act(() => void vi.advanceTimersByTime(1000))
  fireEvent.click(screen.getByText('Hello'))
  fireEvent.click(screen.getByText('Copy'))
  expect([copy.mock.calls.length, screen.queryByText('Copy')]).toEqual([1, null])
})

test('a disabled button ignores presses', () => {
  const press = vi.fn()
  render(
    <Button disabled onPress={press}>
      Go
    </Button>,
  )
  fireEvent.click(screen.getByText('Go'))
  expect(press).not.toHaveBeenCalled()
})
