import {OverlayHost} from '@app/ui/OverlayHost'
import {act, fireEvent, render, screen} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Text} from 'react-native'
import {SafeAreaProvider} from 'react-native-safe-area-context'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {LActionSheet} from './LActionSheet'
import {LAlertDialog} from './LAlertDialog'
import {LDialog} from './LDialog'
import {LPopupInfo} from './LPopupInfo'
import {LPopupPicker} from './LPopupPicker'
import {LShareModal} from './LShareModal'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const frame = {x: 0, y: 0, width: 390, height: 844}
const wrapper = ({children}: {children?: ReactNode}) => (
  <SafeAreaProvider initialMetrics={{frame, insets: {top: 47, right: 0, bottom: 34, left: 0}}}>
    <OverlayHost>{children}</OverlayHost>
  </SafeAreaProvider>
)

const pressMask = () => fireEvent.click(screen.getAllByTestId('overlay-mask').at(-1) as HTMLElement)
const pressBack = () => fireEvent.keyUp(document, {key: 'Escape'})
const press = (name: string) => fireEvent.click(screen.getByText(name))
const wait = () => act(() => vi.advanceTimersByTime(1000))

type Close = (...given: unknown[]) => void
const dialogs: [string, unknown[], (close: Close, press: Close) => ReactNode][] = [
  [
    'LAlertDialog',
    [],
    (close, press) => (
      <LAlertDialog
        visible
        maskClosable
        onClose={close}
        actions={[
          <Text key="act" onPress={press}>
            Act
          </Text>,
        ]}
      />
    ),
  ],
  ['LDialog', [false], (close, press) => <LDialog visible onClose={close} confirmBtnText="Act" onConfirm={press} />],
  [
    'LPopupInfo',
    [false],
    (close, press) => <LPopupInfo visible onClose={close} cancelBtnText="Act" onCancel={press} />,
  ],
  [
    'LActionSheet',
    [2],
    (close, press) => <LActionSheet visible value={2} onClose={close} btnText="Act" onBtnPress={press} />,
  ],
  [
    'LPopupPicker',
    [],
    (close, press) => (
      <LPopupPicker
        visible
        data={['1']}
        selectedIndex={0}
        onChange={() => {}}
        onClose={close}
        btnText="Act"
        onBtnPress={press}
      />
    ),
  ],
]

test.each(dialogs)('%s calls onClose when it is dismissed, but not for its own button', (_name, given, dialog) => {
  const [close, act] = [vi.fn(), vi.fn()]
  render(dialog(close, act), {wrapper})
  press('Act')
  expect(act).toHaveBeenCalledTimes(1)
  expect(close).not.toHaveBeenCalled()
  pressMask()
  pressBack()
  expect(close.mock.calls).toEqual([given, given])
  wait()
  expect(screen.getByText('Act')).toBeTruthy()
})

test('the share sheet calls close when the user cancels, taps outside or goes back', () => {
  const close = vi.fn()
  render(<LShareModal visible close={close} />, {wrapper})
  press('Cancel')
  pressMask()
  pressBack()
  expect(close).toHaveBeenCalledTimes(3)
})

test('a dialog opened with LDialog.show stays open until LDialog.close is called with its key', () => {
  render(null, {wrapper})
  const show = (title: string) => {
    let key = 0
    act(() => {
      key = LDialog.show({title, confirmBtnText: `Confirm ${title}`})
    })
    return key
  }
  const first = show('first')
  show('second')
  press('Confirm first')
  wait()
  act(() => LDialog.close(String(first)))
  expect(screen.queryByText('first')).toBeNull()
  expect(screen.getByText('second')).toBeTruthy()
})

test('onConfirm receives the checkbox state, which is reset after closing unless resetAfterClose is false', () => {
  const onConfirm = vi.fn()
  const notice = (visible: boolean, resetAfterClose?: boolean) => (
    <LPopupInfo
      visible={visible}
      checkText="Never again"
      confirmBtnText="Confirm"
      onConfirm={onConfirm}
      resetAfterClose={resetAfterClose}
    />
  )
  const {rerender} = render(notice(true), {wrapper})
  press('Never again')
  press('Confirm')
  for (const reset of [false, true]) {
    rerender(notice(false, reset))
    wait()
    rerender(notice(true, reset))
    press('Confirm')
  }
  expect(onConfirm.mock.calls).toEqual([[true], [true], [false]])
})
