import type {Phone} from '@app/workbench/host/createPhone'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import NetInfo from '@react-native-community/netinfo'
import {act, renderHook} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {subscribeToNetwork} from './subscribeToNetwork'
import {useAutoplayOnWifi} from './useAutoplayOnWifi'

vi.mock('./subscribeToNetwork', {spy: true})

async function showVideo({mayStart = true} = {}) {
  const start = vi.fn()
  const {rerender} = renderHook(({mayStart}) => useAutoplayOnWifi(mayStart, start), {initialProps: {mayStart}})
  // Wait for the video to learn the current network.
  await act(async () => {})
  return {start, allowStart: () => act(async () => rerender({mayStart: true}))}
}

const switchTo = (phone: Phone, network: 'WiFi' | '4G') => act(async () => phone.set({network}))

test('starts a video as soon as the phone is on Wi-Fi', async () => {
  const phone = simulatePhone({network: '4G'})
  const {start} = await showVideo()
  expect(start).not.toHaveBeenCalled()
  await switchTo(phone, 'WiFi')
  expect(start).toHaveBeenCalledTimes(1)
})

test('starts a video again when the phone returns to Wi-Fi', async () => {
  const phone = simulatePhone({network: 'WiFi'})
  const {start} = await showVideo()
  await switchTo(phone, '4G')
  expect(start).toHaveBeenCalledTimes(1)
  await switchTo(phone, 'WiFi')
  expect(start).toHaveBeenCalledTimes(2)
})

test('starts a video only once while the phone stays on Wi-Fi', async () => {
  simulatePhone({network: 'WiFi'})
  const {start} = await showVideo()
  // Phones also report other changes of the network, such as its strength.
  const [handleChange] = vi.mocked(subscribeToNetwork).mock.lastCall ?? expect.fail('Nothing listens to the network')
  handleChange(await NetInfo.fetch())
  expect(start).toHaveBeenCalledTimes(1)
})

test('starts a video on Wi-Fi only once it may start', async () => {
  simulatePhone({network: 'WiFi'})
  const {start, allowStart} = await showVideo({mayStart: false})
  expect(start).not.toHaveBeenCalled()
  await allowStart()
  expect(start).toHaveBeenCalledTimes(1)
})
