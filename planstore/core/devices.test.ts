import {expect, test} from 'vitest'
import {countCameraSlots, getBindStatus, groupLenses, hasRoom, string2bool} from './devices'
import {sortForBinding, sortForBuying} from './sortCameras'
import type {Device} from './types'

const camera = (deviceId: string, fields: Partial<Device> = {}): Device => ({deviceId, channelId: '0', ...fields})
const lens = (deviceId: string, channelId: string): Device => ({
  deviceId,
  channelId,
  deviceName: `${deviceId}.${channelId}`,
  isMultiCamera: 'true',
})
const names = (devices: Device[]) => devices.map(({deviceId, disabled}) => deviceId + (disabled ? ' off' : ''))

test('groups the lenses of a camera into one row', () => {
  const devices = [lens('twin', '1'), camera('one'), lens('twin', '0'), lens('odd', '2'), lens('odd', '10')]
  expect(names(groupLenses(devices, 'inPlace'))).toEqual(['twin', 'one', 'odd'])
  expect(groupLenses(devices, 'end')).toMatchObject([
    {deviceId: 'one'},
    {deviceName: 'twin.0', channelId: '0', channels: [{channelId: '0'}, {channelId: '1'}]},
    {deviceName: 'odd.2', channelId: '0', channels: [{channelId: '2'}, {channelId: '10'}]},
  ])
})

test('keeps the key of the second lens if the plan covers only that one', () => {
  const bound = {...lens('twin', '1'), key: 'twin_1', _binded: true}
  const [whole] = groupLenses([bound, {...lens('twin', '0'), key: 'twin_0'}], 'inPlace')
  expect(whole).toMatchObject({key: 'twin_1', _binded: true, deviceName: 'twin.0'})
  expect(groupLenses(whole ? [whole] : [], 'inPlace')).toEqual([whole])
})

test("for buying, lists cameras with an expired plan first and those that can't get one last", () => {
  const devices = [
    camera('unfit', {deviceSupport: false}),
    camera('renewing', {strategyStatus: 'expired', currentRenewFlag: true}),
    camera('using', {strategyStatus: 'using', devPaasFlag: true}),
    camera('new', {strategyStatus: 'notExist'}),
    camera('ending', {strategyStatus: 'soonExpired'}),
    camera('ended', {strategyStatus: 'expired'}),
  ]
  expect(names(sortForBuying(devices))).toEqual(['ended', 'ending', 'new', 'using', 'renewing off', 'unfit off'])
  expect(names(sortForBuying(devices, true)).slice(0, 2)).toEqual(['using', 'renewing off'])
})

test("for binding, puts cameras that can't be bound at the end", () => {
  const twin = camera('twin', {channels: [lens('twin', '0'), lens('twin', '1')]})
  const devices = [twin, camera('renewing', {renewFlag: true}), camera('one')]
  expect(names(sortForBinding(devices, 1))).toEqual(['one', 'twin', 'renewing'])
  expect(names(sortForBinding(devices, 2))).toEqual(['twin', 'one', 'renewing'])
  // Cameras that the plan covers keep their place, even if it covers only one of several lenses.
  const covered = devices.map(device => (device.deviceId === 'twin' ? {...device, _binded: true as const} : device))
  expect(names(sortForBinding(covered, 1))).toEqual(['twin', 'one', 'renewing'])
  expect(names(sortForBinding([camera('other'), camera('paas', {devPaasFlag: true})], 1, true))).toEqual([
    'paas',
    'other',
  ])
})

test.each([
  [{bindDeviceNum: 1, allowDeviceNum: 4}, '1/4', [true, true]],
  [{bindDeviceNum: '1', allowDeviceNum: '2', virtualCamera: 0}, '1/2', [true, false]],
  [{bindDeviceNum: 1, allowDeviceNum: 2, virtualCamera: 3}, '3/3', [false, false]],
  [{}, '0/0', [false, false]],
])('counts the used slots of %j', (plan, status, room) => {
  expect(getBindStatus(plan)).toBe(status)
  expect([hasRoom(plan), hasRoom(plan, 2)]).toEqual(room)
})

test('counts a slot for every view or lens of a camera', () => {
  expect(countCameraSlots([{}, {multiView: '4'}, {multiView: 0, channels: [camera('a'), camera('b')]}])).toBe(7)
})

test('parses flags', () => {
  expect([true, 'true', '0', 'false', '', null, 'undefined', undefined].map(string2bool)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
    undefined,
    undefined,
  ])
})
