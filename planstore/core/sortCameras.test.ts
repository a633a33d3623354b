import {expect, test} from 'vitest'
import {groupLenses} from './devices'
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
    // A camera whose plan renews can't get another one, whatever its status.
    {deviceId: 'renewing', strategyStatus: 'expired', currentRenewFlag: true},
    {deviceId: 'in use', strategyStatus: 'using'},
  ]
  expect(sortForBuying(cameras)).toMatchObject([
    {deviceId: 'in use'},
    {deviceId: 'renewing', disabled: true},
    {deviceId: 'unsupported', disabled: true},
  ])
})

test('for buying, goes by the main lens of a camera, even if the server lists another lens first', () => {
  const secondLens: Device = {deviceId: 'twin', channelId: '1', isMultiCamera: 'true', strategyStatus: 'notExist'}
  const mainLens: Device = {...secondLens, channelId: '0', strategyStatus: 'using', currentRenewFlag: true}
  const cameras = groupLenses([secondLens, mainLens], 'atFirstLens')
  expect(sortForBuying(cameras)).toMatchObject([{strategyStatus: 'using', disabled: true}])
})

test("for a gift card that only works with the platform's own cameras, disables all others", () => {
  const isPlatformCard = true
  const cameras: Device[] = [{deviceId: 'other'}, {deviceId: 'own', devPaasFlag: true}]
  const [ownCamera, otherCamera] = sortForBuying(cameras, isPlatformCard)
  expect(ownCamera).toMatchObject({deviceId: 'own'})
  expect(ownCamera).not.toHaveProperty('disabled')
  expect(otherCamera).toMatchObject({deviceId: 'other', disabled: true})
})
