import {expect, test} from 'vitest'
import {canSelectDevice, isSelected, toggleDevice} from './deviceSelection'
import {buildActionGroups, buildConditionGroups, type TemplateDevice} from './templateGroups'

const device = (deviceId: string, more: Partial<TemplateDevice> = {}): TemplateDevice => ({
  actionType: '17',
  productId: 'p',
  deviceId,
  ...more,
})

test('lists home mode actions first, then those with devices, and drops unknown types', () => {
  const groups = buildActionGroups([4, 22, '17', 23, 99], [device('a', {selected: true}), device('b')])
  expect(groups.map(({type}) => type)).toEqual([23, 22, 17, 4])
  expect(groups[2]?.selectedDevices).toEqual([device('a', {selected: true})])
})

test('selects channels of the same device independently', () => {
  const [yard, drive] = [device('a', {channelId: '2'}), device('a', {channelId: '10'})]
  const groups = buildActionGroups([17], [yard, drive])
  const chosen = groups.map(group => toggleDevice(group, drive))
  expect(chosen.map(group => [isSelected(group, yard), isSelected(group, drive)])).toEqual([[false, true]])
  const other = chosen.map(group => toggleDevice(toggleDevice(group, yard), drive))
  expect(other.map(({selectedDevices}) => selectedDevices)).toEqual([[yard]])
})

test('lists a device once as a condition, because any of its channels can trigger it', () => {
  const channels = ['0', '1'].map(channelId => device('a', {conditionType: 4, channelId, selected: channelId === '1'}))
  const [group] = buildConditionGroups([4], [...channels, device('b', {conditionType: 4})])
  expect(group?.devices.map(({deviceId}) => deviceId)).toEqual(['a', 'b'])
  expect(group?.selectedDevices).toEqual([channels[1]])
})

test('allows at most 16 devices across all actions, counting each device once', () => {
  const many = Array.from({length: 16}, (_, index) => device(`d${index}`, {selected: true}))
  const groups = buildActionGroups([17, 18], [...many, device('d0', {actionType: 18, selected: true})])
  expect(canSelectDevice(groups, device('d16'))).toBe(false)
  expect(canSelectDevice(groups, device('d3', {channelId: '2'}))).toBe(true)
  expect(canSelectDevice(buildActionGroups([17], many.slice(1)), device('d16'))).toBe(true)
})
