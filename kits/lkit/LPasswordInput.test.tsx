import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {LPasswordInput} from './LPasswordInput'

const getField = () => screen.getByPlaceholderText<HTMLInputElement>('Password')
const type = (value: string) => fireEvent.change(getField(), {target: {value}})
const press = (label: string) => fireEvent.click(screen.getByLabelText(label))

const password = {placeholder: 'Password', value: '12', isPassword: true, hidden: true, onChangeText: () => {}}

test('accepts typing with `isEditTextInput`', () => {
  const onChangeText = vi.fn()
  render(<LPasswordInput {...password} isEditTextInput onChangeText={onChangeText} />)
  type('123')
  expect(getField().value).toBe('123')
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('123')
})

test('rejects typing without `isEditTextInput`', () => {
  render(<LPasswordInput {...password} />)
  type('123')
  expect(getField().value).toBe('12')
})

test("rejects text that doesn't match `reg`", () => {
  render(<LPasswordInput {...password} isEditTextInput reg={/^\d+$/} />)
  type('12a')
  expect(getField().value).toBe('12')
})

test('reveals the text when the user presses "show"', () => {
  render(<LPasswordInput {...password} />)
  expect(getField().type).toBe('password')
  press('show')
  expect(getField().type).toBe('text')
})

test('calls `onChangeText` when it is cleared', () => {
  const onChangeText = vi.fn()
  render(<LPasswordInput {...password} onChangeText={onChangeText} />)
  press('clear')
  expect(getField().value).toBe('')
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('')
})

test('has no buttons while it is empty', () => {
  render(<LPasswordInput {...password} value="" />)
  expect(screen.queryByLabelText('show')).toBeNull()
  expect(screen.queryByLabelText('clear')).toBeNull()
})
