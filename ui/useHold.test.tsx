import {fireEvent, render, renderHook, screen} from '@testing-library/react'
import type {ReactNode} from 'react'
import {expect, test, vi} from 'vitest'
import {PageFrame} from './PageFrame'
import {SeekBar} from './SeekBar'
import {HoldContext, useHold} from './useHold'

test('a page keeps still for as long as a finger is on a slider in it', () => {
  render(
    <PageFrame background="#FFFFFF" scroll={{testID: 'page'}}>
      <SeekBar part={0} onSlide={() => {}} onRelease={() => {}} />
    </PageFrame>,
  )
  const isStill = () => getComputedStyle(screen.getByTestId('page')).touchAction === 'none'
  expect(isStill()).toBe(false)
  fireEvent.mouseDown(screen.getByRole('slider'), {button: 0, buttons: 1})
  expect(isStill()).toBe(true)
  fireEvent.mouseUp(screen.getByRole('slider'))
  expect(isStill()).toBe(false)
})

test('a slider that goes under the finger lets go', () => {
  const hold = vi.fn()
  const wrapper = ({children}: {children: ReactNode}) => <HoldContext value={hold}>{children}</HoldContext>
  const slider = renderHook(useHold, {wrapper})
  slider.result.current(true)
  slider.unmount()
  expect(hold.mock.calls).toEqual([[true], [false]])
})
