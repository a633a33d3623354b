import {expect, test} from 'vitest'
import {
  type ArmedDevice,
  chosenDevices,
  countSelected,
  type DeviceKind,
  isFull,
  ofKind,
  preselect,
  toggleDevice,
} from './armedDevices'

const devices = (armedDeviceType: string, count: number): ArmedDevice[] =>
  Array.from({length: count}, (_, index) => ({productId: 'p', deviceId: `${armedDeviceType}${index}`, armedDeviceType}))
const counts = (list: readonly ArmedDevice[]) =>
  (['camera', 'gateway'] as DeviceKind[]).map(kind => countSelected(ofKind(list, kind)))

test.each([
  [70, 10, [64, 0]],
  [50, 20, [50, 14]],
  [3, 2, [3, 2]],
])('with %i cameras and %i gateways, preselects %j of them', (cameras, gateways, expected) => {
  expect(counts(preselect([...devices('hub', gateways), ...devices('camera', cameras)]))).toEqual(expected)
})

test('with 64 devices selected, one must be deselected before another can be added', () => {
  const full = preselect([...devices('camera', 64), ...devices('hub', 1)])
  const [hub] = ofKind(full, 'gateway') as [ArmedDevice]
  expect(isFull(full)).toBe(true)
  const [camera] = full as [ArmedDevice]
  const roomy = toggleDevice(full, camera)
  expect(isFull(roomy)).toBe(false)
  expect(counts(toggleDevice(roomy, hub))).toEqual([63, 1])
})

test('keeps all fields of the selected devices, and types each device as camera or gateway', () => {
  const hub = {productId: 'p', deviceId: 'h', armedDeviceType: 'hub', selected: true, firmware: 7}
  const camera = {productId: 'p', deviceId: 'c', armedDeviceType: 'camera', selected: true}
  expect(chosenDevices([hub, camera, ...devices('camera', 1)])).toEqual([camera, {...hub, armedDeviceType: 'gateway'}])
})
