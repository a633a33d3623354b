import {describe, expect, test} from 'vitest'
import {canSelectDevice, isSelected, MAX_DEVICES, toggleDevice} from './deviceSelection'
import type {TemplateDevice, TypeGroup} from './templateGroups'

const createGroup = (selectedDevices: TemplateDevice[]): TypeGroup => ({
  type: 17,
  nameKey: '',
  iconKey: '',
  devices: [],
  selectedDevices,
  purchaseDevices: [],
})

describe('channels of the same device', () => {
  const yard = {productId: 'p', deviceId: 'recorder', channelId: '2'}
  const driveway = {productId: 'p', deviceId: 'recorder', channelId: '10'}

  test('are selected independently', () => {
    const group = toggleDevice(createGroup([]), driveway)
    expect(isSelected(group, driveway)).toBe(true)
    expect(isSelected(group, yard)).toBe(false)
  })

  test('are deselected independently', () => {
    const group = toggleDevice(createGroup([yard, driveway]), driveway)
    expect(group.selectedDevices).toEqual([yard])
  })
})

describe('the limit of devices', () => {
  const createDevice = (index: number): TemplateDevice => ({productId: 'p', deviceId: `d${index}`})
  const firstDevice = createDevice(1)
  const otherDevices = Array.from({length: MAX_DEVICES - 1}, (_, index) => createDevice(index + 2))
  const newDevice = createDevice(MAX_DEVICES + 1)

  test('applies to all actions together', () => {
    expect(canSelectDevice([createGroup([firstDevice]), createGroup(otherDevices)], newDevice)).toBe(false)
  })

  test('allows a device below the limit', () => {
    expect(canSelectDevice([createGroup(otherDevices)], newDevice)).toBe(true)
  })

  test('counts a device once that is selected for two actions', () => {
    expect(canSelectDevice([createGroup(otherDevices), createGroup(otherDevices)], newDevice)).toBe(true)
  })

  test('allows another channel of a selected device, even if the server has preselected too many', () => {
    const preselectedDevices = [firstDevice, ...otherDevices, newDevice]
    expect(canSelectDevice([createGroup(preselectedDevices)], {...firstDevice, channelId: '2'})).toBe(true)
  })
})
