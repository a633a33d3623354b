import {fireEvent, render, screen} from '@testing-library/react'
import {useState} from 'react'
import {expect, test} from 'vitest'
import {Input} from './Input'

function DigitField() {
  const [text, setText] = useState('7')
  return <Input value={text} onChangeText={setText} reg={/^\d+$/} />
}
const getField = () => screen.getByRole<HTMLInputElement>('textbox')

test.each([
  ['accepts text that matches `reg`', {typed: '42', shown: '42'}],
  ["ignores text that doesn't match `reg`", {typed: 'x', shown: '7'}],
])('%s', (_case, {typed, shown}) => {
  render(<DigitField />)
  fireEvent.change(getField(), {target: {value: typed}})
  expect(getField().value).toBe(shown)
})

test('can be cleared, and then has no clear button', () => {
  render(<DigitField />)
  fireEvent.click(screen.getByRole('button'))
  expect(getField().value).toBe('')
  expect(screen.queryByRole('button')).toBeNull()
})
