import {expect, test} from 'vitest'
import {sortForBinding, sortForBuying} from './sortCameras'
import type {Device} from './types'

const getIds = (devices: Device[]) => devices.map(({deviceId}) => deviceId)

const camerasToBuyFor: Device[] = [
  {deviceId: 'unsupported', deviceSupport: false},
  {deviceId: 'renewing', strategyStatus: 'expired', currentRenewFlag: true},
  {deviceId: 'in use', strategyStatus: 'using', devPaasFlag: true},
  {deviceId: 'without a plan', strategyStatus: 'notExist'},
  {deviceId: 'expiring', strategyStatus: 'soonExpired'},
  {deviceId: 'expired', strategyStatus: 'expired'},
]

test("for buying, lists cameras with an expired plan first and those that can't get one last", () => {
  const cameras = sortForBuying(camerasToBuyFor)
  expect(getIds(cameras)).toEqual(['expired', 'expiring', 'without a plan', 'in use', 'renewing', 'unsupported'])
  expect(getIds(cameras.filter(({disabled}) => disabled))).toEqual(['renewing', 'unsupported'])
})

test('for buying a PaaS plan, disables all other cameras', () => {
  const cameras = sortForBuying(camerasToBuyFor, true)
  expect(getIds(cameras.filter(({disabled}) => !disabled))).toEqual(['in use'])
})

const twoLenses: Device = {
  deviceId: 'two lenses',
  channels: [
    {deviceId: 'two lenses', channelId: '0'},
    {deviceId: 'two lenses', channelId: '1'},
  ],
}
const oneLens: Device = {deviceId: 'one lens'}

test.each([
  ['has a plan that renews', {deviceId: 'camera', renewFlag: true}],
  ["can't have the plan", {deviceId: 'camera', deviceSupport: false}],
  ['has more lenses than the plan has slots', twoLenses],
])('for binding, moves a camera to the end if it %s', (_case, camera) => {
  expect(sortForBinding([camera, oneLens], 1)).toEqual([oneLens, camera])
})

test('for binding to a PaaS plan, moves all other cameras to the end', () => {
  const paasCamera = {deviceId: 'PaaS camera', devPaasFlag: true}
  expect(sortForBinding([oneLens, paasCamera], 1, true)).toEqual([paasCamera, oneLens])
})

test.each([
  ['has no more lenses than the plan has slots', {camera: twoLenses, slots: 2}],
  ['is already in the plan, even with only one of its lenses', {camera: {...twoLenses, _binded: true}, slots: 1}],
])('for binding, leaves a camera in its place if it %s', (_case, {camera, slots}) => {
  expect(sortForBinding([camera, oneLens], slots)).toEqual([camera, oneLens])
})
