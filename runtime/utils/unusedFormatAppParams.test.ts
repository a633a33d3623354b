import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {formatAppParams} from './unusedFormatAppParams'

const encodeJson = (record: object) => encodeURIComponent(JSON.stringify(record))

const trackParam = encodeJson({enter_from: 'push'})
const ext = '{"enter_from":"list"}'
const props = encodeJson({enter_from: 'device'})

test.each([
  ['the tracking parameters', {trackParam, ext, props, enter_from: 'host'}, 'push'],
  ['else the launch parameters', {ext, props, enter_from: 'host'}, 'list'],
  ["else the device's parameters", {props, enter_from: 'host'}, 'device'],
  ['else the host', {enter_from: 'host'}, 'host'],
  ['nowhere', {}, ''],
])('takes the entry point from %s', (_case, hostProps, enterFrom) => {
  expect(formatAppParams(hostProps).enter_from).toBe(enterFrom)
})

test('flattens the launch parameters and the other props of the host into one object', () => {
  const hostProps = {
    ext: '{"deviceId":"cam1","productId":"p1"}',
    props: encodeJson({enter_from: 'device', p: 'hash'}),
    moduleName: 'A',
  }
  expect(formatAppParams(hostProps)).toEqual({
    enter_from: 'device',
    deviceHashKey: 'hash',
    deviceId: 'cam1',
    productId: 'p1',
    moduleName: 'A',
    extProps: hostProps.ext,
  })
})

test('prefers `extendParam` to `ext`', () => {
  const extendParam = encodeJson({deviceId: 'cam1'})
  expect(formatAppParams({extendParam, ext: '{"deviceId":"cam2"}'})).toMatchObject({
    deviceId: 'cam1',
    extProps: extendParam,
  })
})

test('replaces the product ID of a device without a product', () => {
  expect(formatAppParams({ext: '{"productId":"-1"}'}).productId).toBe('')
})

test('ignores launch parameters that are an array', () => {
  // Invalid launch parameters are reported to the host's error log.
  mockHost()
  expect(formatAppParams({ext: '["a"]'})).toEqual({enter_from: '', productId: '', extProps: '["a"]'})
})
