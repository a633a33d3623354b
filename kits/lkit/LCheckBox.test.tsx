import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {LCheckBox} from './LCheckBox'

const getCheckbox = () => screen.getByRole('checkbox')
const hasCheckMark = () => getCheckbox().querySelector('svg') !== null

test('toggles on each tap, even if the parent leaves `checked` unchanged', () => {
  const onChange = vi.fn()
  render(<LCheckBox checked={false} onChange={onChange} />)
  fireEvent.click(getCheckbox())
  expect(hasCheckMark()).toBe(true)
  expect(onChange).toHaveBeenLastCalledWith({target: {checked: true}})
  fireEvent.click(getCheckbox())
  expect(hasCheckMark()).toBe(false)
  expect(onChange).toHaveBeenLastCalledWith({target: {checked: false}})
})

test('follows a change of `checked` without calling `onChange`', () => {
  const onChange = vi.fn()
  const {rerender} = render(<LCheckBox checked={false} onChange={onChange} />)
  rerender(<LCheckBox checked onChange={onChange} />)
  expect(hasCheckMark()).toBe(true)
  expect(onChange).not.toHaveBeenCalled()
})

test('looks unchecked while it is disabled, even if it is checked', () => {
  render(<LCheckBox checked disabled />)
  expect(hasCheckMark()).toBe(false)
})

test('starts with `defaultChecked` if `checked` is undefined', () => {
  render(<LCheckBox defaultChecked />)
  expect(hasCheckMark()).toBe(true)
})
