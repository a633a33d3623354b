import {act, renderHook} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {expect, test, vi} from 'vitest'
import {BackGuardContext, type BackGuards} from '../plugin/useBackGuard'
import {useLeaveGuard} from './useLeaveGuard'

const navigation = vi.hoisted(() => ({isFocused: () => true, setOptions: vi.fn()}))
vi.mock('@react-navigation/native', () => ({useNavigation: () => navigation}))

const backGuards: BackGuards = new Set()
const wrapper = ({children}: PropsWithChildren) => <BackGuardContext value={backGuards}>{children}</BackGuardContext>
const renderLeaveGuard = (initialProps: Parameters<typeof useLeaveGuard>[0]) =>
  renderHook(useLeaveGuard, {initialProps, wrapper})

/** Presses the phone's back button. */
const pressBack = () =>
  act(() => {
    for (const guard of backGuards) guard()
  })

test('leaves immediately on back if there are no changes', () => {
  const leave = vi.fn()
  renderLeaveGuard({edited: false, leave})
  pressBack()
  expect(leave).toHaveBeenCalledOnce()
})

test('asks for confirmation before leaving with unsaved changes', () => {
  const leave = vi.fn()
  const {result, rerender} = renderLeaveGuard({edited: false, leave})
  rerender({edited: true, leave})
  pressBack()
  expect(result.current.dialog.isVisible).toBe(true)
  expect(leave).not.toHaveBeenCalled()
  result.current.dialog.onConfirm()
  expect(leave).toHaveBeenCalledOnce()
})

test('asks again on the next back press if the dialog has closed by itself', () => {
  const {result} = renderLeaveGuard({edited: true, leave() {}})
  pressBack()
  act(() => {
    // Reports that the dialog is no longer visible.
    result.current.dialog.onAnimationEnd(false)
  })
  expect(result.current.dialog.isVisible).toBe(false)
  pressBack()
  expect(result.current.dialog.isVisible).toBe(true)
})

test('disables the swipe-back gesture only while there are unsaved changes', () => {
  const {rerender} = renderLeaveGuard({edited: false, leave() {}})
  expect(navigation.setOptions).toHaveBeenLastCalledWith({gestureEnabled: true})
  rerender({edited: true, leave() {}})
  expect(navigation.setOptions).toHaveBeenLastCalledWith({gestureEnabled: false})
})

test('closes an open sheet before leaving the screen', () => {
  const leave = vi.fn()
  // Returns whether a sheet was open.
  const closeSheet = vi.fn().mockReturnValueOnce(true).mockReturnValueOnce(false)
  renderLeaveGuard({edited: false, leave, closeSheet})
  pressBack()
  expect(leave).not.toHaveBeenCalled()
  pressBack()
  expect(leave).toHaveBeenCalledOnce()
})
