import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {anyServiceTracking} from './anyServiceTracking'

test('splits the entry point of a screen view into name and ID, and reports a missing channel as "0"', () => {
  const {records} = mockHost()
  anyServiceTracking.sendScreenView({enter_from: 'homeAdv17', deviceId: 'camera'})
  expect(records).toMatchObject([
    {event_id: 'v_screen_view', v_app_enter_from: 'homeAdv', v_app_enter_from_id: '17', channel_id: '0'},
  ])
})
