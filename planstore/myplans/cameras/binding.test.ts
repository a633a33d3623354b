import {expect, test} from 'vitest'
import {groupLenses} from '../../core/devices'
import {formatStrategyDetail} from '../../core/services/plans'
import {isChanged} from './bindingRules'
import {cameraStatus} from './cameraStatus'

const lens = (channelId: string) => ({deviceId: 'twin', channelId, isMultiCamera: true})

test('a camera with several lenses is no change by itself', () => {
  const plan = formatStrategyDetail({strategyInfo: {}, deviceList: [lens('0'), lens('1'), {deviceId: 'one'}]})
  const chosen = groupLenses(plan.bindedDevices, 'inPlace')
  expect([isChanged(plan, chosen), isChanged(plan, chosen.slice(1))]).toEqual([false, true])
})

test.each([
  ['one that the plan has place for', {channels: [lens('0')]}, false],
  ['one with more lenses', {channels: [lens('0'), lens('1')]}, true],
  ['the same where the plan has it, for one of them', {channels: [lens('0'), lens('1')], _binded: true}, false],
  ['one whose plan renews', {renewFlag: true}, true],
])('whether a camera can be ticked: %s', (_case, fields, disabled) => {
  expect(cameraStatus({...lens('0'), ...fields}, {allowDeviceNum: 1, isVipCard: false}).disabled).toBe(disabled)
})
