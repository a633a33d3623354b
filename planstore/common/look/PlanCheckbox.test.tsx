/*
 * Checks that `PlanCheckbox` leaves its state to its owner, and which parts of the icon
 * `disabledColor` reaches.
 */
import {createScreen} from '@app/workbench/test/createScreen'
import {fireEvent, render, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {PlanCheckbox} from './PlanCheckbox'

test('leaves a controlled checkbox unchanged until its owner updates it', () => {
  const onChange = vi.fn()
  const {wrapper} = createScreen()
  render(
    <PlanCheckbox checked={false} onChange={onChange}>
      Terms
    </PlanCheckbox>,
    {wrapper},
  )
  fireEvent.click(screen.getByRole('checkbox', {name: 'Terms'}))
  expect(onChange).toHaveBeenCalledWith({target: {checked: true}})
  // The `checked` prop is still false here, so the click may report the wanted value but must not
  // show it.
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('false')
})

test('fills a checked, disabled checkbox with disabledColor, but not the ring around it', () => {
  const {wrapper} = createScreen()
  render(<PlanCheckbox checked disabled disabledColor="red" />, {wrapper})
  // The paths follow the order of the glyph's parts: ring, circle, tick.
  const [ring, disc] = screen.getByRole('checkbox').querySelectorAll('path')
  expect(disc?.getAttribute('fill')).toBe('red')
  expect(ring?.getAttribute('fill')).not.toBe('red')
})
