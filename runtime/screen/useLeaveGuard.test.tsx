import {act, renderHook} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {useLeaveGuard} from './useLeaveGuard'

const phone = vi.hoisted(() => ({back() {}, options: {}}))
vi.mock('../plugin/useBackGuard', () => ({
  useBackGuard(guard: () => void) {
    phone.back = guard
  },
}))
const navigation = vi.hoisted(() => ({
  setOptions: (options: object) => Object.assign(phone.options, options),
}))
vi.mock('@react-navigation/native', () => ({useNavigation: () => navigation}))

const leave = vi.fn()
const pressBack = () => act(() => phone.back())
beforeEach(() => leave.mockClear())

test('leaves immediately on back if there are no changes', () => {
  renderHook(() => useLeaveGuard({edited: false, leave}))
  pressBack()
  expect(leave).toHaveBeenCalledOnce()
  expect(phone.options).toEqual({gestureEnabled: true})
})

test('asks before leaving with unsaved changes, and again after the dialog has closed by itself', () => {
  const {result, rerender} = renderHook(({edited}) => useLeaveGuard({edited, leave}), {initialProps: {edited: false}})
  rerender({edited: true})
  expect(phone.options).toEqual({gestureEnabled: false})
  pressBack()
  expect(result.current.dialog.isVisible).toBe(true)
  act(() => void result.current.dialog.onAnimationEnd(false))
  pressBack()
  expect(result.current.dialog.isVisible).toBe(true)
  expect(leave).not.toHaveBeenCalled()
  result.current.dialog.onConfirm()
  expect(leave).toHaveBeenCalledOnce()
})

test('closes an open sheet before leaving the screen', () => {
  let isOpen = true
  const closeSheet = () => {
    const wasOpen = isOpen
    isOpen = false
    return wasOpen
  }
  renderHook(() => useLeaveGuard({edited: false, leave, closeSheet}))
  pressBack()
  expect(leave).not.toHaveBeenCalled()
  pressBack()
  expect(leave).toHaveBeenCalledOnce()
})
