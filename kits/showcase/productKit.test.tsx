import {OverlayHost} from '@app/ui/OverlayHost'
import {act, cleanup, fireEvent, render, screen} from '@testing-library/react'
import {type ReactNode, useState} from 'react'
import {afterEach, expect, onTestFinished, test, vi} from 'vitest'
import * as lKit from '../showcase-lkit/lKit'
import {appTheme} from './appTheme'
import * as productKit from './productKit'

const {Button, Dialog, Icon, Input, Provider, useTheme} = productKit

afterEach(cleanup)

test('both kits export exactly the expected members', () => {
  expect(Object.keys(productKit).sort().join(' ')).toBe(
    'Button Card CountdownTip Dialog DialogModal Empty Flex Header Icon Image Input ListView Popup Provider Screen ' +
      'Tab Text ThemeProvider Toast TouchableView View useTheme withTheme',
  )
  expect(Object.keys(lKit).sort().join(' ')).toBe(
    'LActionSheet LAddressPicker LAdressPicker LAlertDialog LAvatar LButton LCheckBox LDatePickerView LDialog LFlex ' +
      'LImage LInput LInputNumber LLoading LModal LNavigationHeader LNumberText LPageControl LPasswordInput LPicker ' +
      'LPickerView LPopup LPopupInfo LPopupPicker LPortal LProvider LQrCode LScreen LSegment LSenTouchableView ' +
      'LShareModal LSwitch LText LToast LTouchableView LWheelPicker MaterialIndicator UIActivityIndicator',
  )
})

test('shows only one dialog at a time, not counting one whose container is gone', () => {
  const {unmount} = render(<OverlayHost />)
  const show = (title: string) => act(() => Dialog.show({title, content: 'Text'}))
  show('First')
  show('Second')
  expect([screen.queryByText('First'), screen.queryByText('Second')]).toEqual([expect.anything(), null])
  act(() => Dialog.onClose())
  expect([screen.queryByText('First'), Dialog.getDialogId()]).toEqual([null, undefined])
  show('Third')
  expect(screen.queryByText('Third')).toBeTruthy()
  unmount()
  render(<OverlayHost />)
  show('Fourth')
  expect(screen.queryByText('Fourth')).toBeTruthy()
  act(() => Dialog.onClose())
})

test('a button accepts the next press after 300 ms', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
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

function Field(props: {noClear?: boolean; multiline?: boolean}) {
  const [text, setText] = useState('12')
  return <Input {...props} value={text} onChangeText={setText} reg={/^\d+$/} />
}

test('a field rejects text that does not match reg, and can be cleared', () => {
  render(<Field />)
  const field = screen.getByRole<HTMLInputElement>('textbox')
  fireEvent.change(field, {target: {value: '12a'}})
  expect(field.value).toBe('12')
  fireEvent.click(screen.getByRole('button', {name: 'clear'}))
  expect([field.value, screen.queryByRole('button')]).toEqual(['', null])
})

test.each([{noClear: true}, {multiline: true}])('a field with %o has no clear button', props => {
  render(<Field {...props} />)
  expect(screen.queryByRole('button')).toBeNull()
})

const Primary = () => useTheme().colors.primary

test('useTheme returns the theme of the nearest provider', () => {
  render(
    <Provider theme={appTheme.blue}>
      <Primary />
    </Provider>,
  )
  expect(screen.getByText('#6da3ff')).toBeTruthy()
})

test('an icon applies an array of colors to its parts, and an unknown name renders nothing', () => {
  const paints = (element: ReactNode) =>
    [...render(element).container.querySelectorAll('path')].map(path => path.getAttribute('fill'))
  expect(paints(<Icon name="orvel_common_btn_checkbox_l" color={['#000000', '#112233']} opacity={0.5} />)).toEqual([
    '#11223380',
    'none',
  ])
  expect(paints(<Icon name="constructor" />)).toEqual([])
})
