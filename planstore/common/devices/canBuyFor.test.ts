import {expect, test} from 'vitest'
import type {Device} from '../../core/types'
import {canBuyFor} from './canBuyFor'

test.each<[string, Partial<Device>]>([
  ['without a plan', {strategyStatus: 'notExist'}],
  ['with an active plan', {strategyStatus: 'using'}],
  ['shared by another user, whose plan has expired', {isShare: true, strategyStatus: 'expired'}],
])('a plan can be bought for a camera %s', (_case, fields) => {
  expect(canBuyFor({deviceId: 'camera', ...fields})).toBe(true)
})

test.each<[string, Partial<Device>]>([
  ['that the list of cameras shows as disabled', {disabled: true}],
  ['shared by another user, whose plan still covers it', {isShare: true, strategyStatus: 'soonExpired'}],
  ['with unlimited mobile data', {unlimitedFlowFlag: true}],
  ["that doesn't support the plan", {deviceSupport: false}],
])('no plan can be bought for a camera %s', (_case, fields) => {
  expect(canBuyFor({deviceId: 'camera', ...fields})).toBe(false)
})
