import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {requestCanBindDevices} from './unusedLists'

test('returns cameras without a plan first, then those with one, and last those whose plan renews', async () => {
  const response = {
    deviceList: [{deviceId: 'has a plan', strategyFlag: true}, {deviceId: 'has no plan'}],
    renewDeviceList: [{deviceId: 'has a renewing plan'}],
  }
  simulatePhone().cloud({answers: {'vas.protect.DeviceListNeutral': response}})
  const {devices} = await requestCanBindDevices({id: 1})
  expect(devices).toMatchObject([
    {deviceId: 'has no plan', renewFlag: false},
    {deviceId: 'has a plan', renewFlag: false},
    {deviceId: 'has a renewing plan', renewFlag: true},
  ])
})

test('counts no shared cameras if the server leaves out their number', async () => {
  simulatePhone().cloud({answers: {'vas.protect.DeviceListNeutral': {deviceList: []}}})
  expect(await requestCanBindDevices({id: 1})).toEqual({devices: [], shareDeviceNum: 0})
})
