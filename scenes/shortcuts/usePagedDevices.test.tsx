import {familyIds} from '@app/workbench/cloud/household/familyIds'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, renderHook, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {usePagedDevices} from './usePagedDevices'

const GET_DEVICES = 'device.list.DeviceBasicInfoQuery'

/** Loads the first page, and returns the hook's latest result. */
async function loadFirstPage() {
  const {result} = renderHook(() => usePagedDevices(familyIds.mapleStreet))
  await waitFor(() => expect(result.current.status).toBe('ready'))
  return result
}

test('loads one page at a time, each starting where the last one ended', async () => {
  const phone = simulatePhone()
  const result = await loadFirstPage()
  expect(phone.requests(GET_DEVICES)).toMatchObject([{data: {offset: 0}}])
  for (let page = 2; page <= 4; page++) await act(() => result.current.loadMore())
  expect(phone.requests(GET_DEVICES).slice(1)).toMatchObject([
    {data: {offset: 15}},
    {data: {offset: 30}},
    {data: {offset: 45}},
  ])
  expect(result.current.hasMore).toBe(false)
  // The user has only temporary access to one of the 49 devices, so it isn't listed.
  expect(result.current.devices).toHaveLength(48)
})

const attic = {deviceId: 'a', name: 'Attic'}
const garage = {deviceId: 'g', name: 'Garage'}

test('offers another page even if the server says so in a string', async () => {
  const phone = simulatePhone()
  await phone.cloud({answers: {[GET_DEVICES]: {deviceList: [attic], hasNextPage: 'true'}}})
  const result = await loadFirstPage()
  expect(result.current.hasMore).toBe(true)
})

test('stops at a page without new devices', async () => {
  const phone = simulatePhone()
  const page = {deviceList: [attic], hasNextPage: true}
  await phone.cloud({nextAnswers: {[GET_DEVICES]: page}})
  const result = await loadFirstPage()
  // After the repeated page, there would be another one with a new device.
  await phone.cloud({nextAnswers: {[GET_DEVICES]: page}, answers: {[GET_DEVICES]: {deviceList: [garage]}}})
  await act(() => result.current.loadMore())
  expect(result.current).toMatchObject({hasMore: false, devices: [attic]})
})

test('also loads the second page if the first one has no device that can have a shortcut', async () => {
  const phone = simulatePhone()
  const temporaryDevice = {...attic, rules: 'tempAuth'}
  await phone.cloud({
    answers: {[GET_DEVICES]: {deviceList: [garage]}},
    nextAnswers: {[GET_DEVICES]: {deviceList: [temporaryDevice], hasNextPage: true}},
  })
  const result = await loadFirstPage()
  expect(result.current.devices).toEqual([garage])
})
