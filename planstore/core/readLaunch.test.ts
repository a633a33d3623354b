/*
 * Checks which source the entry point comes from and when objects inside the launch parameters are
 * parsed. The platform is mocked, so that one test can compare Android and iOS on the same launch.
 */
import {expect, test, vi} from 'vitest'
import {readLaunch} from './readLaunch'

/**
 * Created with `vi.hoisted` because `vi.mock` moves above the imports. The mock reads the flag at
 * each call, so tests can switch it.
 */
const phone = vi.hoisted(() => ({isIos: false}))
vi.mock('@app/runtime/phone/isAndroid', () => ({isIos: () => phone.isIos, isAndroid: () => !phone.isIos}))

const trackParam = JSON.stringify({enter_from: '#tracked'})
test.each([
  ['the tracking record', {trackParam, enter_from: 'prop'}, {enter_from: 'text'}, 'tracked'],
  ['the launch text', {enter_from: 'prop'}, {enter_from: '#te#xt'}, 'text'],
  ['the host', {enter_from: 'prop'}, {}, 'prop'],
  ['nobody', {trackParam: '{'}, {enter_from: ''}, ''],
])('the entry point from %s', (_case, props, params, enter_from) => {
  expect(readLaunch({props, params})).toMatchObject({enter_from, params: {enter_from}})
})

// In the first row, decoding puts bare quotes inside a string, so the whole text is invalid and
// `device` is parsed. In the second, the quotes are escaped and the text stays valid, so `custom`
// remains a string.
test.each<[string, Record<string, string>, object]>([
  ['encoded by itself', {device: '%7B%22deviceId%22%3A%22d1%22%7D', name: 'a'}, {device: {deviceId: 'd1'}, name: 'a'}],
  ['that belongs to somebody else', {custom: '{"order":"9"}'}, {custom: '{"order":"9"}'}],
  ['beside a text that nobody can decode', {note: '{not JSON', name: '100%'}, {note: '{not JSON', name: '100%'}],
])('a record inside the launch text %s', (_case, params, read) => {
  const launch = {props: {extendParam: JSON.stringify(params)}, params}
  phone.isIos = false
  expect(readLaunch(launch).params).toMatchObject(params)
  phone.isIos = true
  expect(readLaunch(launch).params).toMatchObject(read)
})
