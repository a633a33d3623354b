import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {Checkbox} from './Checkbox'

const getCheckbox = () => screen.getByRole('checkbox')

test('keeps its own state if `checked` is undefined', () => {
  const onChange = vi.fn()
  render(<Checkbox onChange={onChange} />)
  fireEvent.click(getCheckbox())
  expect(getCheckbox().getAttribute('aria-checked')).toBe('true')
  expect(onChange).toHaveBeenCalledExactlyOnceWith({target: {checked: true}})
})

test('leaves its state to the parent if `checked` is set', () => {
  const onChange = vi.fn()
  render(<Checkbox checked={false} onChange={onChange} />)
  fireEvent.click(getCheckbox())
  expect(getCheckbox().getAttribute('aria-checked')).toBe('false')
  expect(onChange).toHaveBeenCalledExactlyOnceWith({target: {checked: true}})
})

test('ignores taps while it is disabled', () => {
  const onChange = vi.fn()
  render(<Checkbox disabled onChange={onChange} />)
  fireEvent.click(getCheckbox())
  expect(onChange).not.toHaveBeenCalled()
})
