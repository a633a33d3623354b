import {removeContainer, setContainerInFront} from '@app/ui/containers'
import {createScreen} from '@app/workbench/test/createScreen'
import {act, renderHook, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {StoreFrame} from '../app/StoreFrame'
import {useLoadingOverlay} from './useLoadingOverlay'

test('covers a screen that was rendered behind a payment once the payment has closed', () => {
  const page = createScreen({frame: StoreFrame})
  const payment = Symbol('payment')
  // The payment opens in a container of its own, on top of the page.
  page.cover()
  setContainerInFront(payment, true)
  renderHook(() => useLoadingOverlay(true), {wrapper: page.wrapper})
  // An overlay that started now would belong to the payment's container, and close with it.
  expect(screen.queryByRole('progressbar')).toBeNull()
  act(() => removeContainer(payment))
  page.uncover()
  expect(screen.getByRole('progressbar')).toBeTruthy()
})
