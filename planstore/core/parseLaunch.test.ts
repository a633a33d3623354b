import {expect, test, vi} from 'vitest'
import {parseLaunch} from './parseLaunch'

const phone = vi.hoisted(() => ({isIos: false}))
vi.mock('@app/runtime/phone/isAndroid', () => ({isIos: () => phone.isIos, isAndroid: () => !phone.isIos}))

const trackParam = JSON.stringify({enter_from: '#tracked'})
test.each([
  ['the tracking parameter', {trackParam, enter_from: 'prop'}, {enter_from: 'text'}, 'tracked'],
  ['the launch parameters', {enter_from: 'prop'}, {enter_from: '#te#xt'}, 'text'],
  ['the host app', {enter_from: 'prop'}, {}, 'prop'],
  ['nobody', {trackParam: '{'}, {enter_from: ''}, ''],
])('takes the entry point from %s', (_case, props, params, enter_from) => {
  expect(parseLaunch({props, params})).toMatchObject({enter_from, params: {enter_from}})
})

test.each<[string, Record<string, string>, object]>([
  [
    'parses an object that was encoded separately',
    {device: '%7B%22deviceId%22%3A%22camera%22%7D', name: 'a'},
    {device: {deviceId: 'camera'}, name: 'a'},
  ],
  ["keeps a JSON string that wasn't encoded separately", {custom: '{"order":"9"}'}, {custom: '{"order":"9"}'}],
  ["keeps strings that can't be decoded", {note: '{not JSON', name: '100%'}, {note: '{not JSON', name: '100%'}],
])('nested launch parameters on iOS: %s', (_case, params, read) => {
  const launch = {props: {extendParam: JSON.stringify(params)}, params}
  phone.isIos = false
  expect(parseLaunch(launch).params).toMatchObject(params)
  phone.isIos = true
  expect(parseLaunch(launch).params).toMatchObject(read)
})
