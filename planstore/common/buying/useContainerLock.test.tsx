import {createScreen} from '@app/workbench/test/createScreen'
import {act, renderHook, screen} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {StoreFrame} from '../../app/StoreFrame'
import {registerContainer} from '../../core/containers'
import {useContainerLock} from './useContainerLock'

/** Renders the lock in a new container of the plan store, and returns the function that runs an order. */
function renderContainerLock() {
  const container = registerContainer({enter_from: 'test', params: {}})
  const {wrapper} = createScreen({launchParams: {rnKey: container.key}, frame: StoreFrame})
  return renderHook(useContainerLock, {wrapper}).result.current
}

/** Creates an order that lasts until `finish` is called. */
function createOrder() {
  let finish = () => {}
  const run = vi.fn(
    () =>
      new Promise<string>(resolve => {
        finish = () => resolve('ordered')
      }),
  )
  return {run, finish: () => act(async () => finish())}
}

test('runs only one order at a time', async () => {
  const runLocked = renderContainerLock()
  const order = createOrder()
  const firstAttempt = runLocked(order.run)
  act(() => void runLocked(order.run))
  expect(order.run).toHaveBeenCalledOnce()
  await order.finish()
  expect(await firstAttempt).toBe('ordered')
})

test('covers the screen from the second attempt to the end of the first', async () => {
  const runLocked = renderContainerLock()
  const order = createOrder()
  act(() => void runLocked(order.run))
  expect(screen.queryByRole('progressbar')).toBeNull()
  act(() => void runLocked(order.run))
  expect(screen.getByRole('progressbar')).toBeTruthy()
  await order.finish()
  expect(screen.queryByRole('progressbar')).toBeNull()
})

test('runs the next order after one that failed', async () => {
  const runLocked = renderContainerLock()
  await expect(runLocked(() => Promise.reject(new Error('refused')))).rejects.toThrow('refused')
  expect(await runLocked(async () => 'ordered')).toBe('ordered')
})
