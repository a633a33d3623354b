import {expect, test} from 'vitest'
import {countCameraSlots, getBindStatus, groupLenses, hasRoom, string2bool} from './devices'
import type {Device} from './types'

const singleLensCamera: Device = {deviceId: 'single', channelId: '0'}
const createLens = (deviceId: string, channelId: string): Device => ({
  deviceId,
  channelId,
  deviceName: `${deviceId} ${channelId}`,
  isMultiCamera: 'true',
})

test.each([
  ['in place of the first lens', {place: 'atFirstLens', ids: ['twin', 'single', 'triple']}],
  ['after all cameras with a single lens', {place: 'multiLensLast', ids: ['single', 'twin', 'triple']}],
] as const)('lists a camera with several lenses only once, %s', (_case, {place, ids}) => {
  const lenses = [createLens('twin', '1'), singleLensCamera, createLens('twin', '0'), createLens('triple', '2')]
  expect(groupLenses(lenses, place).map(({deviceId}) => deviceId)).toEqual(ids)
})

test('sorts the lenses of a camera by number, and names the camera after the first', () => {
  expect(groupLenses([createLens('camera', '10'), createLens('camera', '2')], 'atFirstLens')).toMatchObject([
    {deviceName: 'camera 2', channelId: '0', channels: [{channelId: '2'}, {channelId: '10'}]},
  ])
})

test('keeps the key of the second lens if the plan covers only that one', () => {
  // Lists start with the plan's own cameras, so the covered lens comes first.
  const boundLens = {...createLens('twin', '1'), key: 'twin_1', _binded: true}
  const otherLens = {...createLens('twin', '0'), key: 'twin_0'}
  expect(groupLenses([boundLens, otherLens], 'atFirstLens')).toMatchObject([
    {key: 'twin_1', _binded: true, deviceName: 'twin 0'},
  ])
})

test("doesn't change lenses that are already grouped", () => {
  const cameras = groupLenses([createLens('twin', '1'), createLens('twin', '0')], 'atFirstLens')
  expect(groupLenses(cameras, 'atFirstLens')).toEqual(cameras)
})

test.each([
  ['free slots', {plan: {bindDeviceNum: '1', allowDeviceNum: '4'}, status: '1/4'}],
  [
    'a camera whose lenses use more slots than were sold',
    {plan: {bindDeviceNum: 1, allowDeviceNum: 2, virtualCamera: 3}, status: '3/3'},
  ],
  ['unknown counts', {plan: {}, status: '0/0'}],
])('shows the used and total slots of a plan with %s', (_case, {plan, status}) => {
  expect(getBindStatus(plan)).toBe(status)
})

test('has room for as many cameras as the plan has free slots', () => {
  const oneFreeSlot = {bindDeviceNum: 1, allowDeviceNum: 2}
  expect(hasRoom(oneFreeSlot, 1)).toBe(true)
  expect(hasRoom(oneFreeSlot, 2)).toBe(false)
})

test.each([
  ['whose slots are taken up by lenses', {bindDeviceNum: 1, allowDeviceNum: 2, virtualCamera: 2}],
  ['with unknown counts', {}],
])('has no room in a plan %s', (_case, plan) => {
  expect(hasRoom(plan)).toBe(false)
})

test('counts a slot for every camera, view and lens', () => {
  const simpleCamera = {}
  const cameraWithFourViews = {multiView: '4'}
  const cameraWithTwoLenses = {multiView: 0, channels: [createLens('twin', '0'), createLens('twin', '1')]}
  expect(countCameraSlots([simpleCamera, cameraWithFourViews, cameraWithTwoLenses])).toBe(1 + 4 + 2)
})

test.each([
  {value: true, flag: true},
  {value: 'true', flag: true},
  // Of all strings, only "false" and an empty one are false.
  {value: '0', flag: true},
  {value: 'false', flag: false},
  {value: '', flag: false},
  {value: null, flag: false},
  {value: 'undefined', flag: undefined},
  {value: undefined, flag: undefined},
])('parses the flag $value as $flag', ({value, flag}) => {
  expect(string2bool(value)).toBe(flag)
})
