import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {requestCanBindDevices} from './unusedLists'

test('returns cameras without a plan first, then those with one, and last those whose plan renews', async () => {
  const deviceList = [{deviceId: 'a', strategyFlag: true}, {deviceId: 'b'}]
  const answer = {deviceList, renewDeviceList: [{deviceId: 'c'}]}
  simulatePhone().cloud({answers: {'vas.protect.DeviceListNeutral': answer}})
  const {devices, shareDeviceNum} = await requestCanBindDevices({id: 1})
  expect([shareDeviceNum, ...devices.map(({deviceId, renewFlag}) => [deviceId, renewFlag])]).toEqual([
    0,
    ['b', false],
    ['a', false],
    ['c', true],
  ])
})
