/*
 * Tests the kit through its public exports, rendered to a DOM. Dialogs need an `OverlayHost`,
 * because `Dialog.show` opens them outside the tree of the calling component. Their key lives in a
 * module variable that outlasts a test, so a dialog is closed after each one.
 */
import {OverlayHost} from '@app/ui/OverlayHost'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {useState} from 'react'
import {afterEach, expect, onTestFinished, test, vi} from 'vitest'
import {appTheme} from './appTheme'
import * as productKit from './productKit'

const {Button, Dialog, Icon, Input, Provider, useTheme} = productKit

// A dialog left open would make `Dialog.show` return early in the next test. If none was ever
// shown, `onClose` does nothing.
afterEach(() => act(() => Dialog.onClose()))

// The default sort puts capitals before lowercase letters, so `useTheme` and `withTheme` come
// last.
test('exports exactly its public names, including those that no plug-in uses yet', () => {
  expect(Object.keys(productKit).sort().join(' ')).toBe(
    'Button Card CountdownTip Dialog DialogModal Empty Flex Header Icon Image Input ListView Popup Provider Screen ' +
      'Tab Text ThemeProvider Toast TouchableView View useTheme withTheme',
  )
})

/**
 * `act` applies the resulting React updates before the test looks at the screen.
 */
const showDialog = (title: string) => act(() => Dialog.show({title, content: 'Text'}))

test('ignores a second dialog while one is open', () => {
  render(<OverlayHost />)
  showDialog('First')
  showDialog('Second')
  expect(screen.getByText('First')).toBeTruthy()
  expect(screen.queryByText('Second')).toBeNull()
})

test('shows another dialog after the first one has been closed', () => {
  render(<OverlayHost />)
  showDialog('First')
  act(() => Dialog.onClose())
  expect(Dialog.getDialogId()).toBeUndefined()
  showDialog('Second')
  expect(screen.getByText('Second')).toBeTruthy()
})

// `onClose` isn't called here, so the old key is still stored. `show` works again only because
// `getDialogId` checks whether an element with that key exists.
test('shows another dialog after the container of the first one has been closed', () => {
  const {unmount} = render(<OverlayHost />)
  showDialog('First')
  unmount()
  render(<OverlayHost />)
  showDialog('Second')
  expect(screen.getByText('Second')).toBeTruthy()
})

// The clicks come at 0, 250 and 350 ms. The last is just 100 ms after the ignored one, so it also
// proves that ignored presses don't restart the wait.
test('a button ignores presses for 300 ms after the last one that it accepted', () => {
  vi.useFakeTimers()
  // Runs even if an expectation fails, so fake timers can't leak into later tests.
  onTestFinished(() => {
    vi.useRealTimers()
  })
  const onPress = vi.fn()
  render(<Button onPress={onPress}>Buy</Button>)
  const button = screen.getByRole('button')
  fireEvent.click(button)
  vi.advanceTimersByTime(250)
  fireEvent.click(button)
  expect(onPress).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(100)
  fireEvent.click(button)
  expect(onPress).toHaveBeenCalledTimes(2)
})

/**
 * `Input` is controlled, so this wrapper holds its text. It starts with '12', which is not empty
 * and matches the digits pattern below.
 */
function Field(props: {reg?: RegExp; noClear?: boolean; multiline?: boolean}) {
  const [text, setText] = useState('12')
  return <Input {...props} value={text} onChangeText={setText} />
}
const getField = () => screen.getByRole<HTMLInputElement>('textbox')
const queryClearButton = () => screen.queryByRole('button', {name: 'clear'})

test("a field rejects text that doesn't match `reg`", () => {
  render(<Field reg={/^\d+$/} />)
  fireEvent.change(getField(), {target: {value: '12a'}})
  expect(getField().value).toBe('12')
})

test('a field can be cleared, and then has no clear button', () => {
  render(<Field />)
  fireEvent.click(screen.getByRole('button', {name: 'clear'}))
  expect(getField().value).toBe('')
  expect(queryClearButton()).toBeNull()
})

// The text is still '12' in both cases, so it's the prop that hides the button, not an empty
// value.
test.each([
  ['with `noClear`', {noClear: true}],
  ['with several lines', {multiline: true}],
])('a field %s has no clear button', (_case, props) => {
  render(<Field {...props} />)
  expect(queryClearButton()).toBeNull()
})

const PrimaryColor = () => useTheme().colors.primary

test('useTheme returns the theme of the nearest provider', () => {
  render(
    <Provider theme={appTheme.blue}>
      <PrimaryColor />
    </Provider>,
  )
  expect(screen.getByText(appTheme.blue.colors.primary)).toBeTruthy()
})

// 0.5 * 255 = 127.5 is rounded to 128, which is 80 in hex. The disc is the first path, and the
// first color in the list isn't used.
test('an icon of a check mark on a disc applies `opacity` and the second color to the disc', () => {
  const discColor = '#112233'
  const halfAlpha = '80'
  const {container} = render(<Icon name="orvel_common_btn_checkbox_l" color={['#000000', discColor]} opacity={0.5} />)
  const [disc] = container.querySelectorAll('path')
  expect(disc?.getAttribute('fill')).toBe(discColor + halfAlpha)
})

// `constructor` is inherited from `Object.prototype`, so a plain lookup in the icon map would find
// a function.
test('an icon with an unknown name renders nothing, even if objects inherit a property of that name', () => {
  const {container} = render(<Icon name="constructor" />)
  expect(container.innerHTML).toBe('')
})
