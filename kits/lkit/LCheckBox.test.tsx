import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {LCheckBox} from './LCheckBox'

const box = () => screen.getByRole('checkbox')
const isTicked = () => box().querySelector('svg') !== null

test('toggles on a tap, updates when the checked prop changes, and looks unchecked when disabled', () => {
  const onChange = vi.fn()
  const {rerender} = render(<LCheckBox checked={false} onChange={onChange} />)
  fireEvent.click(box())
  expect(isTicked()).toBe(true)
  fireEvent.click(box())
  expect(isTicked()).toBe(false)
  expect(onChange.mock.calls).toEqual([[{target: {checked: true}}], [{target: {checked: false}}]])
  rerender(<LCheckBox checked onChange={onChange} />)
  expect(isTicked()).toBe(true)
  expect(onChange).toHaveBeenCalledTimes(2)
  rerender(<LCheckBox checked disabled onChange={onChange} />)
  expect(isTicked()).toBe(false)
})

test('starts with defaultChecked when uncontrolled', () => {
  render(<LCheckBox defaultChecked />)
  expect(isTicked()).toBe(true)
})
