import {session} from '@app/runtime/session'
import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {combineDeviceInfo, formatDeviceCamera} from './deviceInfo'

const camera = {deviceId: 'camera', channelId: '0', productId: '-1'}

/** Simulates a host app of this version, which has this data about the camera. */
function mockHostDevice(clientVersion: string, device: object) {
  Object.assign(session, {clientVersion})
  return mockHost({
    'device/getDeviceInfo?cid=0&did=camera': device,
    'device/getDeviceInfoCache?cid=0&did=camera': device,
  })
}

const hostDevice = {deviceModel: 'Orb 2', catalog: 'IPC', subCategory: 'indoor'}
const deviceFields = {device_model: 'Orb 2', device_category: 'IPC', device_section: 'indoor'}
const emptyFields = {device_model: '', device_category: '', device_section: '', device_sd_status: ''}

/** Properties as the host sends them. Property 14603 is the state of the SD card: 0 if there is none. */
const createProperties = (sdCardState: number) => JSON.stringify({14600: {14603: sdCardState}})

test.each([
  ['a camera with an SD card', {propertiesMap: createProperties(2), device_sd_status: '1'}],
  ['a camera without an SD card', {propertiesMap: createProperties(0), device_sd_status: '0'}],
  ['a camera without properties', {propertiesMap: undefined, device_sd_status: '0'}],
])('returns the analytics fields of %s', async (_case, {propertiesMap, device_sd_status}) => {
  mockHostDevice('8.12.0', {...hostDevice, propertiesMap})
  expect(await combineDeviceInfo(camera)).toEqual({...deviceFields, device_sd_status})
})

test('leaves all analytics fields empty if the properties are invalid', async () => {
  mockHostDevice('8.12.0', {...hostDevice, propertiesMap: '{'})
  expect(await combineDeviceInfo(camera)).toEqual(emptyFields)
})

test("doesn't ask a host app that is too old for analytics fields", async () => {
  const {calledPaths} = mockHostDevice('8.11.9', hostDevice)
  // Without any properties, the camera counts as one without an SD card.
  expect(await combineDeviceInfo(camera)).toEqual({...emptyFields, device_sd_status: '0'})
  expect(calledPaths).toEqual([])
})

const severalLenses = {refs: ['cm_multiCamera']}
const singleLens = {refs: ['other']}

test('tells whether a camera has several lenses', async () => {
  mockHostDevice('6.9.0', severalLenses)
  expect(await formatDeviceCamera(camera)).toBe(true)
  mockHostDevice('6.9.0', singleLens)
  expect(await formatDeviceCamera(camera)).toBe(false)
})

test.each([
  ["doesn't list the camera's abilities", {clientVersion: '6.9.0', device: {}}],
  ['is too old', {clientVersion: '6.8.9', device: severalLenses}],
])("doesn't know whether a camera has several lenses if the host app %s", async (_case, {clientVersion, device}) => {
  mockHostDevice(clientVersion, device)
  expect(await formatDeviceCamera(camera)).toBeUndefined()
})
