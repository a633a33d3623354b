import {expect, test} from 'vitest'
import {sortForBinding, sortForBuying} from './sortCameras'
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
