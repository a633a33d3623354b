import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {anyServiceTracking} from './anyServiceTracking'

test('splits the entry point of a screen view into name and ID', () => {
  const {records} = mockHost()
  anyServiceTracking.sendScreenView({enter_from: 'homeAdv17'})
  expect(records).toMatchObject([{event_id: 'v_screen_view', v_app_enter_from: 'homeAdv', v_app_enter_from_id: '17'}])
})

test('reports a missing channel as "0"', () => {
  const {records} = mockHost()
  anyServiceTracking.sendScreenView({deviceId: 'camera'})
  expect(records).toMatchObject([{device_code: 'camera', channel_id: '0'}])
})
