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
const note =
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

const answers = {onCancel: note('cancel'), onConfirm: note('confirm')}

function OwnedSheet() {
  const [isOpen, setOpen] = useState(true)
  const close = () => {
    note('close')()
    setOpen(false)
  }
  return <BottomModal visible={isOpen} title="Title" onClose={close} onConfirm={note('confirm')} />
}

const members = {
  DialogModal: () => void LPortal.add(<DialogModal isVisible title="Title" {...answers} onHide={note('hide')} />),
  'Dialog.show': () => Dialog.show({title: 'Title', ...answers}),
  'ActionSheet.show': () =>
    ActionSheet.show({
      title: 'Title',
      options: [{label: 'Away', value: 1}],
      onChange: ({value}) => note('change')(value),
    }),
  'Picker.show': () => Picker.show({describe: 'Title', data: ['a', 'b'], initValue: 'b', ...answers}),
  BottomModal: () => void LPortal.add(<OwnedSheet />),
}

const mask = () => fireEvent.click(screen.getByTestId('overlay-mask'))
const backKey = () => fireEvent.keyUp(document, {key: 'Escape'})
const press = (name: string) => () => fireEvent.click(screen.getByRole('button', {name}))

test.each([
  ['DialogModal', 'a tap beside it', mask, 'stays', []],
  ['DialogModal', 'the back key', backKey, 'goes', ['hide']],
  ['DialogModal', 'Cancel', press('Cancel'), 'goes', ['cancel', 'hide']],
  ['DialogModal', 'Confirm', press('Confirm'), 'goes', ['confirm', 'hide']],
  ['Dialog.show', 'a tap beside it', mask, 'stays', []],
  ['Dialog.show', 'the back key', backKey, 'goes', []],
  ['Dialog.show', 'Confirm', press('Confirm'), 'goes', ['confirm']],
  ['ActionSheet.show', 'a tap beside it', mask, 'goes', []],
  ['ActionSheet.show', 'the back key', backKey, 'goes', []],
  ['ActionSheet.show', 'Cancel', press('Cancel'), 'goes', []],
  ['ActionSheet.show', 'an option', press('Away'), 'goes', ['change 1']],
  ['Picker.show', 'a tap beside it', mask, 'goes', []],
  ['Picker.show', 'the back key', backKey, 'goes', []],
  ['Picker.show', 'the cross', press('close'), 'goes', ['cancel']],
  ['Picker.show', 'OK', press('OK'), 'goes', ['confirm b 1']],
  ['BottomModal', 'a tap beside it', mask, 'goes', ['close']],
  ['BottomModal', 'the back key', backKey, 'goes', ['close']],
  ['BottomModal', 'the cross', press('close'), 'goes', ['close']],
  ['BottomModal', 'OK', press('OK'), 'stays', ['confirm']],
] as const)('%s: %s', async (member, _way, close, outcome, told) => {
  act(members[member])
  expect(screen.getByText('Title')).toBeTruthy()
  close()
  expect(calls).toEqual(told)
  if (outcome === 'goes') await waitFor(() => expect(screen.queryByText('Title')).toBeNull())
  else expect(await stillThere('Title')).toBeTruthy()
})

/** Looks for a text after waiting longer than a closing animation takes. */
const stillThere = async (text: string) => {
  await act(() => new Promise(resolve => setTimeout(resolve, 300)))
  return screen.queryByText(text)
}

test('a dialog that hid itself opens again when isVisible is reset and set again', async () => {
  const {rerender} = render(<DialogModal isVisible title="Title" />, {wrapper: OverlayHost})
  press('Confirm')()
  await waitFor(() => expect(screen.queryByText('Title')).toBeNull())
  rerender(<DialogModal isVisible={false} title="Title" />)
  rerender(<DialogModal isVisible title="Title" />)
  expect(screen.getByText('Title')).toBeTruthy()
})

test('a picker whose initial value is not in its data confirms the row that it shows', () => {
  act(() => Picker.show({data: ['a', 'b'], initValue: 'gone', ...answers}))
  press('OK')()
  expect(calls).toEqual(['confirm a 0'])
})
