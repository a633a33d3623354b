import {createScreen} from '@app/workbench/test/createScreen'
import {act, fireEvent, render, screen} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Text} from 'react-native'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {LActionSheet} from './LActionSheet'
import {LAlertDialog} from './LAlertDialog'
import {LDialog} from './LDialog'
import {LPopupInfo} from './LPopupInfo'
import {LPopupPicker} from './LPopupPicker'
import {LShareModal} from './LShareModal'

const onClose = vi.fn()
const onDone = vi.fn()

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
  vi.clearAllMocks()
})

const {wrapper} = createScreen()

const press = (label: string) => fireEvent.click(screen.getByText(label))
const tapOutside = () => fireEvent.click(screen.getByTestId('overlay-mask'))
/** Presses the back button. In a browser, that's the Escape key. */
const goBack = () => fireEvent.keyUp(document, {key: 'Escape'})
/** Waits long enough for a dialog to close, and for a button to accept a second tap. */
const waitOneSecond = () => act(() => vi.advanceTimersByTime(1000))

/** State of the checkbox that some dialogs can show. */
const unchecked = false
const selectedOption = 'always'

/** Open dialogs with a "Done" button, and what they pass to `onClose`. */
const dialogs: {name: string; dialog: ReactNode; closeArguments: unknown[]}[] = [
  {
    name: 'LAlertDialog',
    dialog: (
      <LAlertDialog
        visible
        maskClosable
        onClose={onClose}
        actions={[
          <Text key="done" onPress={onDone}>
            Done
          </Text>,
        ]}
      />
    ),
    closeArguments: [],
  },
  {
    name: 'LDialog',
    dialog: <LDialog visible onClose={onClose} confirmBtnText="Done" onConfirm={onDone} />,
    closeArguments: [unchecked],
  },
  {
    name: 'LPopupInfo',
    dialog: <LPopupInfo visible onClose={onClose} cancelBtnText="Done" onCancel={onDone} />,
    closeArguments: [unchecked],
  },
  {
    name: 'LActionSheet',
    dialog: <LActionSheet visible value={selectedOption} onClose={onClose} btnText="Done" onBtnPress={onDone} />,
    closeArguments: [selectedOption],
  },
  {
    name: 'LPopupPicker',
    dialog: (
      <LPopupPicker
        visible
        data={['1']}
        selectedIndex={0}
        onChange={() => {}}
        onClose={onClose}
        btnText="Done"
        onBtnPress={onDone}
      />
    ),
    closeArguments: [],
  },
]

test.each(dialogs)('$name calls `onClose` when the user taps outside', ({dialog, closeArguments}) => {
  render(dialog, {wrapper})
  tapOutside()
  expect(onClose).toHaveBeenCalledExactlyOnceWith(...closeArguments)
})

test.each(dialogs)('$name calls `onClose` when the user goes back', ({dialog, closeArguments}) => {
  render(dialog, {wrapper})
  goBack()
  expect(onClose).toHaveBeenCalledExactlyOnceWith(...closeArguments)
})

test.each(dialogs)("$name doesn't call `onClose` for its own button", ({dialog}) => {
  render(dialog, {wrapper})
  press('Done')
  expect(onDone).toHaveBeenCalledTimes(1)
  expect(onClose).not.toHaveBeenCalled()
})

test.each(dialogs)('$name stays open as long as `visible` is true', ({dialog}) => {
  render(dialog, {wrapper})
  tapOutside()
  goBack()
  press('Done')
  waitOneSecond()
  expect(screen.getByText('Done')).toBeTruthy()
})

test('LShareModal calls `close` when the user cancels, taps outside or goes back', () => {
  render(<LShareModal visible close={onClose} />, {wrapper})
  press('Cancel')
  expect(onClose).toHaveBeenCalledTimes(1)
  tapOutside()
  expect(onClose).toHaveBeenCalledTimes(2)
  goBack()
  expect(onClose).toHaveBeenCalledTimes(3)
})

/** Opens a dialog with `LDialog.show`, and returns its key. */
function showDialog(title: string): number {
  let key = 0
  act(() => {
    key = LDialog.show({title, confirmBtnText: 'Done'})
  })
  return key
}

test('a dialog from `LDialog.show` stays open when its button is pressed, as only `LDialog.close` closes it', () => {
  render(<Text>Home</Text>, {wrapper})
  showDialog('Update')
  press('Done')
  waitOneSecond()
  expect(screen.getByText('Update')).toBeTruthy()
})

test('`LDialog.close` closes only the dialog with the given key', () => {
  render(<Text>Home</Text>, {wrapper})
  const update = showDialog('Update')
  showDialog('Camera offline')
  act(() => LDialog.close(update))
  expect(screen.queryByText('Update')).toBeNull()
  expect(screen.getByText('Camera offline')).toBeTruthy()
})

test('`LDialog.close` accepts the key as a string, too', () => {
  render(<Text>Home</Text>, {wrapper})
  const update = showDialog('Update')
  act(() => LDialog.close(String(update)))
  expect(screen.queryByText('Update')).toBeNull()
})

test('LPopupInfo passes the state of its checkbox to `onConfirm`', () => {
  const onConfirm = vi.fn()
  render(<LPopupInfo visible checkText="Never again" confirmBtnText="Confirm" onConfirm={onConfirm} />, {wrapper})
  press('Confirm')
  expect(onConfirm).toHaveBeenLastCalledWith(false)
  press('Never again')
  waitOneSecond()
  press('Confirm')
  expect(onConfirm).toHaveBeenLastCalledWith(true)
})

/** Checks the box of an `LPopupInfo`, closes the sheet and opens it again. */
function reopenWithCheckedBox(props: {resetAfterClose?: boolean} = {}) {
  const sheet = (visible: boolean) => <LPopupInfo visible={visible} checkText="Never again" {...props} />
  const {rerender} = render(sheet(true), {wrapper})
  press('Never again')
  rerender(sheet(false))
  waitOneSecond()
  rerender(sheet(true))
}

test('LPopupInfo unchecks its checkbox after closing', () => {
  reopenWithCheckedBox()
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('false')
})

test('LPopupInfo leaves its checkbox checked after closing if `resetAfterClose` is false', () => {
  reopenWithCheckedBox({resetAfterClose: false})
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('true')
})
