import {expect, test} from 'vitest'
import {groupLenses} from '../../core/devices'
import {formatStrategyDetail} from '../../core/services/plans'
import {isSelectionChanged} from './bindingRules'
import {getBindingStatus} from './getBindingStatus'

const lens = (channelId: string) => ({deviceId: 'twin', channelId, isMultiCamera: true})

test("doesn't treat the grouped lenses of a camera as a change of the selection", () => {
  const plan = formatStrategyDetail({strategyInfo: {}, deviceList: [lens('0'), lens('1'), {deviceId: 'one'}]})
  const chosen = groupLenses(plan.bindedDevices, 'inPlace')
  expect([isSelectionChanged(plan, chosen), isSelectionChanged(plan, chosen.slice(1))]).toEqual([false, true])
})

test.each([
  ['a camera that fits into the plan', {channels: [lens('0')]}, false],
  ['a camera with more lenses than the plan covers', {channels: [lens('0'), lens('1')]}, true],
  [
    'a camera with too many lenses that is already in the plan',
    {channels: [lens('0'), lens('1')], _binded: true},
    false,
  ],
  ['a camera with a renewing plan', {renewFlag: true}, true],
])('decides whether the user can select %s', (_case, fields, disabled) => {
  expect(getBindingStatus({...lens('0'), ...fields}, {allowDeviceNum: 1, isVipCard: false}).disabled).toBe(disabled)
})
