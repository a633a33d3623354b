import {expect, test} from 'vitest'
import {groupLenses} from '../../core/devices'
import {formatStrategyDetail} from '../../core/services/plans'
import type {Device} from '../../core/types'
import {isSelectionChanged} from './bindingRules'
import {getBindingStatus, sortForBinding} from './getBindingStatus'

const firstLens = {deviceId: 'twin', channelId: '0', isMultiCamera: true}
const secondLens = {...firstLens, channelId: '1'}

const plan = formatStrategyDetail({strategyInfo: {}, deviceList: [firstLens, secondLens, {deviceId: 'single'}]})
/** The plan's cameras as the screen lists them, with one row for both lenses. */
const rows = groupLenses(plan.bindedDevices, 'atFirstLens')

test("doesn't treat the grouped lenses of a camera as a change of the selection", () => {
  expect(isSelectionChanged(plan, rows)).toBe(false)
})

test('treats a deselected camera as a change of the selection', () => {
  expect(isSelectionChanged(plan, rows.slice(1))).toBe(true)
})

const planForOneCamera = {allowDeviceNum: 1, isVipCard: false}

test.each([
  ['a camera that fits into the plan', {channels: [firstLens]}],
  ['a camera with too many lenses that is already in the plan', {channels: [firstLens, secondLens], _binded: true}],
])('lets the user select or deselect %s', (_case, fields) => {
  expect(getBindingStatus({...firstLens, ...fields}, planForOneCamera)).toMatchObject({disabled: false})
})

test.each([
  ['a camera with more lenses than the plan covers', {channels: [firstLens, secondLens]}],
  ['a camera with a renewing plan', {renewFlag: true}],
])("doesn't let the user select %s", (_case, fields) => {
  expect(getBindingStatus({...firstLens, ...fields}, planForOneCamera)).toMatchObject({disabled: true})
})

const twoLenses: Device = {
  deviceId: 'two lenses',
  channels: [
    {deviceId: 'two lenses', channelId: '0'},
    {deviceId: 'two lenses', channelId: '1'},
  ],
}
const oneLens: Device = {deviceId: 'one lens'}

test.each([
  ['has a plan that renews', {deviceId: 'camera', renewFlag: true}],
  ["can't have the plan", {deviceId: 'camera', deviceSupport: false}],
  ['has more lenses than the plan has slots', twoLenses],
])('moves a camera to the end if it %s', (_case, camera) => {
  expect(sortForBinding([camera, oneLens], planForOneCamera)).toEqual([oneLens, camera])
})

test("for a plan that only works with the platform's own cameras, moves all others to the end", () => {
  const platformPlan = {...planForOneCamera, isVipCard: true}
  const ownCamera = {deviceId: 'own camera', devPaasFlag: true}
  expect(sortForBinding([oneLens, ownCamera], platformPlan)).toEqual([ownCamera, oneLens])
})

test.each([
  ['has no more lenses than the plan has slots', {camera: twoLenses, slots: 2}],
  ['is already in the plan, even with only one of its lenses', {camera: {...twoLenses, _binded: true}, slots: 1}],
])('leaves a camera in its place if it %s', (_case, {camera, slots}) => {
  expect(sortForBinding([camera, oneLens], {...planForOneCamera, allowDeviceNum: slots})).toEqual([camera, oneLens])
})
