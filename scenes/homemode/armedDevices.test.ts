import {expect, test} from 'vitest'
import {
  type ArmedDevice,
  changeDevice,
  countSelected,
  filterByKind,
  getSelectedDevices,
  isSelectionFull,
  preselectDevices,
} from './armedDevices'

const createDevices = (armedDeviceType: string, count: number): ArmedDevice[] =>
  Array.from({length: count}, (_, index) => ({productId: 'p', deviceId: `${armedDeviceType}${index}`, armedDeviceType}))

test.each([
  ['64 cameras if there are more', {cameras: 70, gateways: 10, selected: {cameras: 64, gateways: 0}}],
  ['all cameras, and gateways up to a total of 64', {cameras: 50, gateways: 20, selected: {cameras: 50, gateways: 14}}],
  ['all devices if there are fewer than 64', {cameras: 3, gateways: 2, selected: {cameras: 3, gateways: 2}}],
])('preselects %s', (_case, {cameras, gateways, selected}) => {
  const devices = preselectDevices([...createDevices('gateway', gateways), ...createDevices('camera', cameras)])
  expect({
    cameras: countSelected(filterByKind(devices, 'camera')),
    gateways: countSelected(filterByKind(devices, 'gateway')),
  }).toEqual(selected)
})

test('with 64 devices selected, one must be deselected before another can be selected', () => {
  const camera = {productId: 'p', deviceId: 'c', selected: true}
  const devices = [camera, ...createDevices('camera', 63).map(other => ({...other, selected: true}))]
  expect(isSelectionFull(devices)).toBe(true)
  expect(isSelectionFull(changeDevice(devices, camera, {selected: false}))).toBe(false)
})

test('returns only the selected devices, cameras first, with all their fields', () => {
  const camera = {productId: 'p', deviceId: 'c', armedDeviceType: 'camera', selected: true}
  const gateway = {productId: 'p', deviceId: 'g', armedDeviceType: 'gateway', selected: true, firmware: 7}
  const deselectedCamera = {productId: 'p', deviceId: 'd', armedDeviceType: 'camera', selected: false}
  expect(getSelectedDevices([gateway, camera, deselectedCamera])).toEqual([camera, gateway])
})

test('counts every device that is no camera as a gateway', () => {
  const hub = {productId: 'p', deviceId: 'h', armedDeviceType: 'hub', selected: true}
  expect(getSelectedDevices([hub])).toEqual([{...hub, armedDeviceType: 'gateway'}])
})
