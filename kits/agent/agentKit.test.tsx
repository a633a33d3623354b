import {getColors} from '@app/runtime/theme/getColors'
import {OverlayHost} from '@app/ui/OverlayHost'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {Button, Input, Text, Toast, Tooltip} from './agentKit'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const getField = () => screen.getByRole<HTMLInputElement>('textbox')
const type = (value: string) => fireEvent.change(getField(), {target: {value}})

test("an input rejects text that doesn't match `reg`", () => {
  const onChangeText = vi.fn()
  render(<Input value="12" reg={/^\d+$/} onChangeText={onChangeText} />)
  type('12a')
  expect(getField().value).toBe('12')
  expect(onChangeText).not.toHaveBeenCalled()
})

test('an input truncates text that is too long', () => {
  const onChangeText = vi.fn()
  render(<Input value="12" maxLength={5} onChangeText={onChangeText} />)
  type('12345678')
  expect(getField().value).toBe('12345')
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('12345')
})

test('an input can be cleared', () => {
  const onChangeText = vi.fn()
  render(<Input value="12" onChangeText={onChangeText} />)
  fireEvent.click(screen.getByLabelText('clear'))
  expect(getField().value).toBe('')
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('')
})

test('a toast with the duration 0 disappears after the default 1.5 seconds', () => {
  render(<OverlayHost />)
  act(() => Toast.info('Sent', 0))
  act(() => vi.advanceTimersByTime(1400))
  expect(screen.getByText('Sent')).toBeTruthy()
  act(() => vi.advanceTimersByTime(200))
  expect(screen.queryByText('Sent')).toBeNull()
})

test('a loading toast stays until it is removed', () => {
  render(<OverlayHost />)
  act(() => Toast.loading('Loading'))
  act(() => vi.advanceTimersByTime(60_000))
  expect(screen.getByText('Loading')).toBeTruthy()
  act(() => Toast.remove())
  expect(screen.queryByText('Loading')).toBeNull()
})

const textWithTooltip = (props: {onCopy?: () => void; printing?: boolean}) => (
  <Tooltip popover="Copy" colors={getColors('light')} {...props}>
    <Text>Hello</Text>
  </Tooltip>
)

test('the copy bubble opens on a press, and closes after copying', () => {
  const onCopy = vi.fn()
  render(textWithTooltip({onCopy}), {wrapper: OverlayHost})
  fireEvent.click(screen.getByText('Hello'))
  fireEvent.click(screen.getByText('Copy'))
  expect(onCopy).toHaveBeenCalledOnce()
  expect(screen.queryByText('Copy')).toBeNull()
})

test("a press while an answer is being typed out doesn't open the copy bubble later", () => {
  const {rerender} = render(textWithTooltip({printing: true}), {wrapper: OverlayHost})
  fireEvent.click(screen.getByText('Hello'))
  rerender(textWithTooltip({printing: false}))
  expect(screen.queryByText('Copy')).toBeNull()
})

test('the copy bubble is hidden while an answer is being typed out', () => {
  const {rerender} = render(textWithTooltip({printing: false}), {wrapper: OverlayHost})
  fireEvent.click(screen.getByText('Hello'))
  expect(screen.getByText('Copy')).toBeTruthy()
  rerender(textWithTooltip({printing: true}))
  expect(screen.queryByText('Copy')).toBeNull()
})

test('a disabled button ignores presses', () => {
  const onPress = vi.fn()
  render(
    <Button disabled onPress={onPress}>
      Go
    </Button>,
  )
  fireEvent.click(screen.getByText('Go'))
  expect(onPress).not.toHaveBeenCalled()
})
