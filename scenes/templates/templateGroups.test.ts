import {expect, test} from 'vitest'
import {
  actionGroups,
  conditionGroups,
  hasRoomForDevice,
  isSelected,
  type TemplateDevice,
  toggleDevice,
} from './templateGroups'

const device = (deviceId: string, more: Partial<TemplateDevice> = {}): TemplateDevice => ({
  actionType: '17',
  productId: 'p',
  deviceId,
  ...more,
})

test('the home comes first, then what there are devices for; a later type is left out', () => {
  const groups = actionGroups([4, 22, '17', 23, 99], [device('a', {selected: true}), device('b')])
  expect(groups.map(({type}) => type)).toEqual([23, 22, 17, 4])
  expect(groups[2]?.selectedDevices).toEqual([device('a', {selected: true})])
})

test('the channels of a device are chosen apart from each other', () => {
  const [yard, drive] = [device('a', {channelId: '2'}), device('a', {channelId: '10'})]
  const groups = actionGroups([17], [yard, drive])
  const chosen = groups.map(group => toggleDevice(group, drive))
  expect(chosen.map(group => [isSelected(group, yard), isSelected(group, drive)])).toEqual([[false, true]])
  const other = chosen.map(group => toggleDevice(toggleDevice(group, yard), drive))
  expect(other.map(({selectedDevices}) => selectedDevices)).toEqual([[yard]])
})

test('as a condition a device is listed once, since any of its channels meets it', () => {
  const channels = ['0', '1'].map(channelId => device('a', {conditionType: 4, channelId, selected: channelId === '1'}))
  const [group] = conditionGroups([4], [...channels, device('b', {conditionType: 4})])
  expect(group?.devices.map(({deviceId}) => deviceId)).toEqual(['a', 'b'])
  expect(group?.selectedDevices).toEqual([channels[1]])
})

test('sixteen devices are the most over all parts, however often one of them is chosen', () => {
  const many = Array.from({length: 16}, (_, index) => device(`d${index}`, {selected: true}))
  const groups = actionGroups([17, 18], [...many, device('d0', {actionType: 18, selected: true})])
  expect(hasRoomForDevice(groups, device('d16'))).toBe(false)
  expect(hasRoomForDevice(groups, device('d3', {channelId: '2'}))).toBe(true)
  expect(hasRoomForDevice(actionGroups([17], many.slice(1)), device('d16'))).toBe(true)
})
