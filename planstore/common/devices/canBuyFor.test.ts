import {expect, test} from 'vitest'
import type {Device} from '../../core/types'
import {canBuyFor} from './canBuyFor'

test.each<[string, Partial<Device>, boolean]>([
  ['without a plan', {strategyStatus: 'notExist'}, true],
  ['with an active plan', {strategyStatus: 'using'}, true],
  ['disabled by the list', {disabled: true}, false],
  ['shared by another user, with an active plan', {isShare: true, strategyStatus: 'soonExpired'}, false],
  ['shared by another user, with an expired plan', {isShare: true, strategyStatus: 'expired'}, true],
  ['with unlimited mobile data', {unlimitedFlowFlag: true}, false],
  ["that doesn't support the plan", {deviceSupport: false}, false],
])('checks whether a plan can be bought for a camera %s', (_case, fields, expected) => {
  expect(canBuyFor({deviceId: 'c', ...fields})).toBe(expected)
})
