import {expect, test, vi} from 'vitest'
import {readLaunch} from './readLaunch'

const phone = vi.hoisted(() => ({isIos: false}))
vi.mock('@app/runtime/isAndroid', () => ({isIos: () => phone.isIos, isAndroid: () => !phone.isIos}))

const trackParam = JSON.stringify({enter_from: '#tracked'})
test.each([
  ['the tracking record', {trackParam, enter_from: 'prop'}, {enter_from: 'text'}, 'tracked'],
  ['the launch text', {enter_from: 'prop'}, {enter_from: '#te#xt'}, 'text'],
  ['the host', {enter_from: 'prop'}, {}, 'prop'],
  ['nobody', {trackParam: '{'}, {enter_from: ''}, ''],
])('the entry point from %s', (_case, props, params, enter_from) => {
  expect(readLaunch({props, params})).toMatchObject({enter_from, params: {enter_from}})
})

test('an iPhone sends records inside the launch text as texts', () => {
  const params = {device: '%7B%22deviceId%22%3A%22d1%22%7D', note: '{not JSON', name: '100%', agentFrom: 'addDevice'}
  expect(readLaunch({props: {}, params}).params).toMatchObject(params)
  phone.isIos = true
  expect(readLaunch({props: {}, params})).toMatchObject({
    agentFrom: 'addDevice',
    params: {...params, device: {deviceId: 'd1'}},
  })
})
