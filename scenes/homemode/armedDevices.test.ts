import {expect, test} from 'vitest'
import {
  type ArmedDevice,
  countSelected,
  type DeviceKind,
  filterByKind,
  getSelectedDevices,
  isSelectionFull,
  preselectDevices,
  toggleDevice,
} from './armedDevices'

const devices = (armedDeviceType: string, count: number): ArmedDevice[] =>
  Array.from({length: count}, (_, index) => ({productId: 'p', deviceId: `${armedDeviceType}${index}`, armedDeviceType}))
const counts = (list: readonly ArmedDevice[]) =>
  (['camera', 'gateway'] as DeviceKind[]).map(kind => countSelected(filterByKind(list, kind)))

test.each([
  [70, 10, [64, 0]],
  [50, 20, [50, 14]],
  [3, 2, [3, 2]],
])('with %i cameras and %i gateways, preselects %j of them', (cameras, gateways, expected) => {
  expect(counts(preselectDevices([...devices('hub', gateways), ...devices('camera', cameras)]))).toEqual(expected)
})

test('with 64 devices selected, one must be deselected before another can be added', () => {
  const full = preselectDevices([...devices('camera', 64), ...devices('hub', 1)])
  const [hub] = filterByKind(full, 'gateway') as [ArmedDevice]
  expect(isSelectionFull(full)).toBe(true)
  const [camera] = full as [ArmedDevice]
  const roomy = toggleDevice(full, camera)
  expect(isSelectionFull(roomy)).toBe(false)
  expect(counts(toggleDevice(roomy, hub))).toEqual([63, 1])
})

test('returns the selected devices with all their fields, and sets their type to camera or gateway', () => {
  const hub = {productId: 'p', deviceId: 'h', armedDeviceType: 'hub', selected: true, firmware: 7}
  const camera = {productId: 'p', deviceId: 'c', armedDeviceType: 'camera', selected: true}
  expect(getSelectedDevices([hub, camera, ...devices('camera', 1)])).toEqual([
    camera,
    {...hub, armedDeviceType: 'gateway'},
  ])
})
