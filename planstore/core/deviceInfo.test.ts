import {session} from '@app/runtime/session'
import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {combineDeviceInfo, formatDeviceCamera} from './deviceInfo'

const camera = {deviceId: 'camera', channelId: '0', productId: '-1'}
const known = {deviceModel: 'Orb 2', catalog: 'IPC', subCategory: 'indoor'}
const card = (state: unknown) => ({...known, propertiesMap: JSON.stringify({14600: {14603: state}})})
const fields = (device_sd_status: string) => ({
  device_model: 'Orb 2',
  device_category: 'IPC',
  device_section: 'indoor',
  device_sd_status,
})
const nothing = {device_model: '', device_category: '', device_section: '', device_sd_status: ''}

test.each([
  ['reports the memory card of a camera', '8.12.0', card(2), fields('1')],
  ['reports that a camera has no memory card', '9.0.0', card(0), fields('0')],
  ['reports no memory card for a camera without properties', '9.0.0', known, fields('0')],
  ['leaves all fields empty if the properties are invalid', '9.0.0', {...known, propertiesMap: '{'}, nothing],
  ['requests nothing from an outdated host app', '8.11.9', card(2), {...nothing, device_sd_status: '0'}],
])('%s', async (_case, clientVersion, answer, expected) => {
  const {calledPaths} = mockHost({'device/getDeviceInfo?cid=0&did=camera': answer})
  Object.assign(session, {clientVersion})
  expect(await combineDeviceInfo(camera)).toEqual(expected)
  expect(calledPaths.filter(path => path.startsWith('device/'))).toHaveLength(clientVersion === '8.11.9' ? 0 : 1)
})

test.each([
  ['recognizes a camera with several lenses', '6.9.0', {refs: ['cm_multiCamera']}, true],
  ['recognizes a camera with a single lens', '6.9.0', {refs: ['other']}, false],
  ['returns undefined if the host sends no lens data', '6.9.0', {}, undefined],
  ['returns undefined for an outdated host app', '6.8.9', {refs: ['cm_multiCamera']}, undefined],
])('%s', async (_case, clientVersion, answer, expected) => {
  mockHost({'device/getDeviceInfoCache?cid=0&did=camera': answer})
  Object.assign(session, {clientVersion})
  expect(await formatDeviceCamera(camera)).toBe(expected)
})
