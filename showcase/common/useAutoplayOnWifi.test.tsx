import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, renderHook} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {useAutoplayOnWifi} from './useAutoplayOnWifi'

test('starts a video once on each change to Wi-Fi, and only while allowed', async () => {
  const phone = simulatePhone({network: '4G'})
  const start = vi.fn()
  const {rerender, unmount} = renderHook(({may}) => useAutoplayOnWifi(may, start), {initialProps: {may: true}})
  const turnTo = (network: 'WiFi' | '4G') => act(async () => phone.set({network}))
  await act(async () => {})
  expect(start).not.toHaveBeenCalled()

  await turnTo('WiFi')
  // A change that doesn't affect the network must not start the video again.
  await act(async () => phone.set({dark: true}))
  expect(start).toHaveBeenCalledTimes(1)

  rerender({may: false})
  await turnTo('4G')
  await turnTo('WiFi')
  expect(start).toHaveBeenCalledTimes(1)
  await act(async () => rerender({may: true}))
  expect(start).toHaveBeenCalledTimes(2)
  unmount()
})
