import {initI18n} from '@app/runtime/i18n/initI18n'
import {sceneTables} from '@app/texts/scenes/tables'
import {createScreen} from '@app/workbench/test/createScreen'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {afterEach, beforeAll, beforeEach, expect, test, vi} from 'vitest'
import {DialogModal} from '../common/DialogModal'
import {ActionSheet} from './ActionSheet'
import {BottomModal} from './BottomModal'
import {Dialog} from './Dialog'
import {Picker} from './Picker'

beforeAll(() => initI18n({tables: sceneTables}, 'en'))

beforeEach(() => {
  vi.useFakeTimers()
  calls = []
})
afterEach(() => {
  vi.useRealTimers()
})

/** Handlers that were called, with their arguments, such as "onConfirm b 1". */
let calls: string[]
const record =
  (handler: string) =>
  (...values: unknown[]) => {
    calls.push([handler, ...values].join(' '))
  }
const onCancel = record('onCancel')
const onConfirm = record('onConfirm')

const {wrapper} = createScreen()

/** Renders an empty screen, and opens a dialog with a function call. */
function show(showDialog: () => void) {
  render(<Text>Home</Text>, {wrapper})
  act(showDialog)
}
const openDialogModal = () =>
  render(<DialogModal isVisible title="Title" onCancel={onCancel} onConfirm={onConfirm} onHide={record('onHide')} />, {
    wrapper,
  })
const showDialog = () => show(() => Dialog.show({title: 'Title', onCancel, onConfirm}))
const showActionSheet = () =>
  show(() =>
    ActionSheet.show({
      title: 'Title',
      options: [{label: 'Away', value: 1}],
      onChange: ({value}) => record('onChange')(value),
    }),
  )
const showPicker = () =>
  show(() => Picker.show({describe: 'Title', data: ['a', 'b'], initValue: 'b', onCancel, onConfirm}))

const tapOutside = () => fireEvent.click(screen.getByTestId('overlay-mask'))
/** Presses the back button. In a browser, that's the Escape key. */
const goBack = () => fireEvent.keyUp(document, {key: 'Escape'})
const press = (name: string) => fireEvent.click(screen.getByRole('button', {name}))
/** Waits long enough for a dialog to close. */
const waitOneSecond = () => act(() => vi.advanceTimersByTime(1000))

// Only buttons call `onCancel` and `onConfirm`.
test.each([
  ['DialogModal: going back', {open: openDialogModal, close: goBack, expected: ['onHide']}],
  ['DialogModal: Cancel', {open: openDialogModal, close: () => press('Cancel'), expected: ['onCancel', 'onHide']}],
  ['DialogModal: Confirm', {open: openDialogModal, close: () => press('Confirm'), expected: ['onConfirm', 'onHide']}],
  ['Dialog.show: going back', {open: showDialog, close: goBack, expected: []}],
  ['Dialog.show: Confirm', {open: showDialog, close: () => press('Confirm'), expected: ['onConfirm']}],
  ['ActionSheet.show: tapping outside', {open: showActionSheet, close: tapOutside, expected: []}],
  ['ActionSheet.show: going back', {open: showActionSheet, close: goBack, expected: []}],
  ['ActionSheet.show: Cancel', {open: showActionSheet, close: () => press('Cancel'), expected: []}],
  ['ActionSheet.show: an option', {open: showActionSheet, close: () => press('Away'), expected: ['onChange 1']}],
  ['Picker.show: tapping outside', {open: showPicker, close: tapOutside, expected: []}],
  ['Picker.show: going back', {open: showPicker, close: goBack, expected: []}],
  ['Picker.show: the close button', {open: showPicker, close: () => press('Close'), expected: ['onCancel']}],
  ['Picker.show: OK', {open: showPicker, close: () => press('OK'), expected: ['onConfirm b 1']}],
])('closes itself, and calls only the handlers for %s', (_case, {open, close, expected}) => {
  open()
  expect(screen.getByText('Title')).toBeTruthy()
  close()
  expect(calls).toEqual(expected)
  waitOneSecond()
  expect(screen.queryByText('Title')).toBeNull()
})

test.each([
  ['DialogModal', openDialogModal],
  ['Dialog.show', showDialog],
])('%s ignores taps outside', (_case, open) => {
  open()
  tapOutside()
  waitOneSecond()
  expect(screen.getByText('Title')).toBeTruthy()
  expect(calls).toEqual([])
})

test.each([
  ['tapping outside', {tap: tapOutside, expected: ['onClose']}],
  ['going back', {tap: goBack, expected: ['onClose']}],
  ['the close button', {tap: () => press('Close'), expected: ['onClose']}],
  ['OK', {tap: () => press('OK'), expected: ['onConfirm']}],
])('BottomModal stays open while `visible` is true, and only calls its handler for %s', (_case, {tap, expected}) => {
  render(<BottomModal visible title="Title" onClose={record('onClose')} onConfirm={onConfirm} />, {wrapper})
  tap()
  expect(calls).toEqual(expected)
  waitOneSecond()
  expect(screen.getByText('Title')).toBeTruthy()
})

test('a dialog that has hidden itself opens again after `isVisible` changes to false and back to true', () => {
  const {rerender} = render(<DialogModal isVisible title="Title" />, {wrapper})
  press('Confirm')
  waitOneSecond()
  expect(screen.queryByText('Title')).toBeNull()
  rerender(<DialogModal isVisible={false} title="Title" />)
  rerender(<DialogModal isVisible title="Title" />)
  expect(screen.getByText('Title')).toBeTruthy()
})

test("a picker selects the first row if its data doesn't contain the initial value", () => {
  show(() => Picker.show({data: ['a', 'b'], initValue: 'deleted', onConfirm}))
  press('OK')
  expect(calls).toEqual(['onConfirm a 0'])
})
