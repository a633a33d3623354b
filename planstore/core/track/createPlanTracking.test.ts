import {session} from '@app/runtime/session'
import {mockHost} from '@app/workbench/test/mockHost'
import {beforeEach, expect, test, vi} from 'vitest'
import {createPlanTracking, sendSlide} from './createPlanTracking'

const tracking = createPlanTracking({launch: {enter_from: 'home', params: {}}})
let events: ReturnType<typeof mockHost>['records']

/** Complete, because missing details are reported as an error. */
const hostDetails = {deviceModel: 'Orb', catalog: 'IPC', subCategory: 'Indoor', propertiesMap: {wifi: 'on'}}

beforeEach(() => {
  events = mockHost({'device/getDeviceInfo?did=camera': hostDetails}).records
  // Older host apps have no details about cameras.
  Object.assign(session, {clientVersion: '9.0.0'})
})

test("adds the container's entry point to events, even if the caller passes another", () => {
  tracking.sendScreenClick({v_element_id: 'vSetting_save', v_app_enter_from: 'other'})
  expect(events).toMatchObject([
    {event_id: 'v_screen_click', v_element_id: 'vSetting_save', v_app_enter_from: 'home', v_service_type: 'VIP'},
  ])
})

test('reports that the camera is shared', () => {
  tracking.sendScreenClick({v_is_shared_device: true})
  expect(events).toMatchObject([{v_is_shared_device: '1'}])
})

test('leaves out whether the camera is shared if the caller passes "1" instead of a boolean', () => {
  tracking.sendScreenClick({v_is_shared_device: '1'})
  expect(events).toHaveLength(1)
  expect(events[0]).not.toHaveProperty('v_is_shared_device')
})

test("replaces the camera with the host's details about it", async () => {
  tracking.sendDeviceServiceManagementView({deviceInfo: {deviceId: 'camera'}})
  await vi.waitFor(() => expect(events).toMatchObject([{device_model: 'Orb'}]))
  expect(events[0]).not.toHaveProperty('deviceInfo')
})

test("formats the grade in the event for viewing a camera's services", async () => {
  tracking.sendDeviceServiceManagementView({v_service_level: 'PLUS'})
  await vi.waitFor(() => expect(events).toMatchObject([{v_service_level: 'Plus'}]))
})

test("fills in missing flags in the event for viewing a camera's services", async () => {
  tracking.sendDeviceServiceManagementView({})
  await vi.waitFor(() => expect(events).toMatchObject([{v_is_renew: 0, v_is_shared_device: ''}]))
})

test('sends scroll events with the current time, even if the caller passes another', () => {
  sendSlide({v_page_bottom: 1, timestamp: 1})
  expect(events).toMatchObject([{event_id: 'v_screen_slide', v_page_bottom: 1, stay_time: 0, v_is_shared_device: ''}])
  expect(events[0]?.timestamp).toBeGreaterThan(1)
})
