import {expect, test} from 'vitest'
import {sortForBuying} from './sortCameras'
import type {Device} from './types'

const getIds = (devices: Device[]) => devices.map(({deviceId}) => deviceId)

test('for buying, sorts cameras by how urgently they need a plan', () => {
  const cameras: Device[] = [
    {deviceId: 'in use', strategyStatus: 'using'},
    {deviceId: 'without a plan', strategyStatus: 'notExist'},
    {deviceId: 'expiring', strategyStatus: 'soonExpired'},
    {deviceId: 'expired', strategyStatus: 'expired'},
  ]
  expect(getIds(sortForBuying(cameras))).toEqual(['expired', 'expiring', 'without a plan', 'in use'])
})

test("for buying, disables cameras that can't get a plan and lists them last", () => {
  const cameras: Device[] = [
    {deviceId: 'unsupported', deviceSupport: false},
    {deviceId: 'renewing', strategyStatus: 'expired', currentRenewFlag: true},
    {deviceId: 'in use', strategyStatus: 'using'},
  ]
  expect(sortForBuying(cameras)).toMatchObject([
    {deviceId: 'in use'},
    {deviceId: 'renewing', disabled: true},
    {deviceId: 'unsupported', disabled: true},
  ])
})

test('for buying a PaaS plan, disables all other cameras', () => {
  const [paasCamera, otherCamera] = sortForBuying([{deviceId: 'other'}, {deviceId: 'PaaS', devPaasFlag: true}], true)
  expect(paasCamera).toMatchObject({deviceId: 'PaaS'})
  expect(paasCamera).not.toHaveProperty('disabled')
  expect(otherCamera).toMatchObject({deviceId: 'other', disabled: true})
})
