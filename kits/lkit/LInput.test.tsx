import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {LInput, type LInputProps} from './LInput'

const getField = () => screen.getByRole<HTMLInputElement>('textbox')
const type = (value: string) => fireEvent.change(getField(), {target: {value}})

test.each<[string, {props: LInputProps; typed: string; accepted: string}]>([
  ['text that matches `rowReg`', {props: {value: '1', rowReg: /^\d+$/}, typed: '12', accepted: '12'}],
  [
    'what `_onPreChangeText` makes of the typed text',
    {props: {_onPreChangeText: text => text.toUpperCase()}, typed: 'abc', accepted: 'ABC'},
  ],
  [
    'the typed text if `_onPreChangeText` returns undefined',
    {props: {_onPreChangeText: () => undefined}, typed: 'abc', accepted: 'abc'},
  ],
])('accepts %s', (_case, {props, typed, accepted}) => {
  const onChangeText = vi.fn()
  render(<LInput {...props} onChangeText={onChangeText} />)
  type(typed)
  expect(getField().value).toBe(accepted)
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith(accepted)
})

test.each<[string, {props: LInputProps & {value: string}; typed: string}]>([
  ["text that doesn't match `rowReg`", {props: {value: '1', rowReg: /^\d+$/}, typed: '1a'}],
  ["an empty text that doesn't match `rowReg`", {props: {value: '1', rowReg: /^\d+$/}, typed: ''}],
  ['text that matches `reverseReg`', {props: {value: 'a', reverseReg: / /}, typed: 'a b'}],
  ['all typing if `isEditTextInput` is false', {props: {value: 'a', isEditTextInput: false}, typed: 'ab'}],
])('rejects %s', (_case, {props, typed}) => {
  const onChangeText = vi.fn()
  render(<LInput {...props} onChangeText={onChangeText} />)
  type(typed)
  expect(getField().value).toBe(props.value)
  expect(onChangeText).not.toHaveBeenCalled()
})

test('the clear button empties the field even if `rowReg` rejects an empty text', () => {
  const onChangeText = vi.fn()
  const onClearText = vi.fn()
  render(<LInput value="1" rowReg={/\d/} onChangeText={onChangeText} onClearText={onClearText} />)
  fireEvent.click(screen.getByLabelText('clear'))
  expect(getField().value).toBe('')
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('')
  expect(onClearText).toHaveBeenCalledOnce()
})

test('has no clear button while it is empty', () => {
  render(<LInput value="" />)
  expect(screen.queryByLabelText('clear')).toBeNull()
})

test('lets the user delete a character from a text that is longer than `maxLength`', () => {
  render(<LInput value="abcdef" maxLength={3} />)
  // With a lower limit, iOS would reject the deletion.
  expect(getField().maxLength).toBe('abcdef'.length)
  type('abcde')
  expect(getField().value).toBe('abcde')
})

test('aligns text that is typed into an empty field for the language of the keyboard', () => {
  render(<LInput isRTLOfKeyboardLanguage />)
  type('a')
  expect(getComputedStyle(getField()).textAlign).toBe('right')
})

test('keeps the alignment when the user continues a text', () => {
  render(<LInput value="a" isRTLOfKeyboardLanguage />)
  type('ab')
  expect(getComputedStyle(getField()).textAlign).toBe('left')
})
