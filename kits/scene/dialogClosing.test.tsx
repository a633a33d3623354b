import {initI18n} from '@app/runtime/i18n/initI18n'
import {OverlayHost} from '@app/ui/OverlayHost'
import {act, cleanup, fireEvent, render, screen, waitFor} from '@testing-library/react'
import {useState} from 'react'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {afterEach, beforeAll, beforeEach, expect, test} from 'vitest'
import {DialogModal} from '../common/DialogModal'
import {LPortal} from '../lkit/LPortal'
import {ActionSheet} from './ActionSheet'
import {BottomModal} from './BottomModal'
import {Dialog} from './Dialog'
import {Picker} from './Picker'

const texts = {
  common_notice: 'Notice',
  common_cancel: 'Cancel',
  common_confirm: 'OK',
  'component.confirm': 'Confirm',
}
beforeAll(() => initI18n({tables: {en: async () => ({translation: texts})}}))

let calls: string[] = []
const recordCall =
  (name: string) =>
  (...values: unknown[]) =>
    void calls.push([name, ...values].join(' '))
beforeEach(() => {
  calls = []
  render(
    <SafeAreaInsetsContext value={{top: 0, right: 0, bottom: 0, left: 0}}>
      <OverlayHost />
    </SafeAreaInsetsContext>,
  )
})
afterEach(cleanup)

const handlers = {onCancel: recordCall('cancel'), onConfirm: recordCall('confirm')}

function OwnedSheet() {
  const [isOpen, setOpen] = useState(true)
  const close = () => {
    recordCall('close')()
    setOpen(false)
  }
  return <BottomModal visible={isOpen} title="Title" onClose={close} onConfirm={recordCall('confirm')} />
}

const members = {
  DialogModal: () =>
    void LPortal.add(<DialogModal isVisible title="Title" {...handlers} onHide={recordCall('hide')} />),
  'Dialog.show': () => Dialog.show({title: 'Title', ...handlers}),
  'ActionSheet.show': () =>
    ActionSheet.show({
      title: 'Title',
      options: [{label: 'Away', value: 1}],
      onChange: ({value}) => recordCall('change')(value),
    }),
  'Picker.show': () => Picker.show({describe: 'Title', data: ['a', 'b'], initValue: 'b', ...handlers}),
  BottomModal: () => void LPortal.add(<OwnedSheet />),
}

const pressMask = () => fireEvent.click(screen.getByTestId('overlay-mask'))
const pressBackKey = () => fireEvent.keyUp(document, {key: 'Escape'})
const press = (name: string) => () => fireEvent.click(screen.getByRole('button', {name}))

test.each([
  ['DialogModal', 'tapping the mask', pressMask, 'stays', []],
  ['DialogModal', 'the back key', pressBackKey, 'goes', ['hide']],
  ['DialogModal', 'Cancel', press('Cancel'), 'goes', ['cancel', 'hide']],
  ['DialogModal', 'Confirm', press('Confirm'), 'goes', ['confirm', 'hide']],
  ['Dialog.show', 'tapping the mask', pressMask, 'stays', []],
  ['Dialog.show', 'the back key', pressBackKey, 'goes', []],
  ['Dialog.show', 'Confirm', press('Confirm'), 'goes', ['confirm']],
  ['ActionSheet.show', 'tapping the mask', pressMask, 'goes', []],
  ['ActionSheet.show', 'the back key', pressBackKey, 'goes', []],
  ['ActionSheet.show', 'Cancel', press('Cancel'), 'goes', []],
  ['ActionSheet.show', 'an option', press('Away'), 'goes', ['change 1']],
  ['Picker.show', 'tapping the mask', pressMask, 'goes', []],
  ['Picker.show', 'the back key', pressBackKey, 'goes', []],
  ['Picker.show', 'the close button', press('close'), 'goes', ['cancel']],
  ['Picker.show', 'OK', press('OK'), 'goes', ['confirm b 1']],
  ['BottomModal', 'tapping the mask', pressMask, 'goes', ['close']],
  ['BottomModal', 'the back key', pressBackKey, 'goes', ['close']],
  ['BottomModal', 'the close button', press('close'), 'goes', ['close']],
  ['BottomModal', 'OK', press('OK'), 'stays', ['confirm']],
] as const)('%s: %s', async (member, _way, close, outcome, told) => {
  act(members[member])
  expect(screen.getByText('Title')).toBeTruthy()
  close()
  expect(calls).toEqual(told)
  if (outcome === 'goes') await waitFor(() => expect(screen.queryByText('Title')).toBeNull())
  else expect(await queryAfterClosing('Title')).toBeTruthy()
})

/** Waits longer than a closing animation takes, then looks for an element with the given text. */
const queryAfterClosing = async (text: string) => {
  await act(() => new Promise(resolve => setTimeout(resolve, 300)))
  return screen.queryByText(text)
}

test('a dialog that hid itself opens again after isVisible changes to false and back to true', async () => {
  const {rerender} = render(<DialogModal isVisible title="Title" />, {wrapper: OverlayHost})
  press('Confirm')()
  await waitFor(() => expect(screen.queryByText('Title')).toBeNull())
  rerender(<DialogModal isVisible={false} title="Title" />)
  rerender(<DialogModal isVisible title="Title" />)
  expect(screen.getByText('Title')).toBeTruthy()
})

test('a picker selects the first row if its data does not contain the initial value', () => {
  act(() => Picker.show({data: ['a', 'b'], initValue: 'gone', ...handlers}))
  press('OK')()
  expect(calls).toEqual(['confirm a 0'])
})
