import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test, vi} from 'vitest'
import {mqttInterceptors} from './mqttInterceptors'

test.each([
  ['the names of its properties', {properties: {power: 1, mode: 2}}, 'power,mode'],
  ['the names of its services', '{"service":["start","stop"]}', 'start,stop'],
  ['the name of its property, even if it also has a service', {properties: 'power', service: 'start'}, 'power'],
  ['an empty name if it has neither properties nor services', {other: 1}, ''],
  ['an empty name if its payload is unreadable', 'not JSON', ''],
])('records a call under %s', async (_case, payload, config_url) => {
  const {records} = mockHost()
  const call = mqttInterceptors(async () => ({code: 10000}))
  await call('device/1', payload, undefined, 'scenes')
  await vi.waitFor(() => expect(records).toHaveLength(1))
  expect(records[0]).toMatchObject({config_url, request_url: 'device/1', request_type: 'mqtt', module: 'scenes'})
})

test('resolves to the response of the call', async () => {
  mockHost()
  const call = mqttInterceptors(async () => ({code: 10000, data: 'on'}))
  expect(await call('device/1', {})).toEqual({code: 10000, data: 'on'})
})

test('rejects with the original error if the call fails', async () => {
  const call = mqttInterceptors(() => Promise.reject(new Error('offline')))
  await expect(call('device/1', {})).rejects.toThrow('offline')
})

test('records only calls that got a response', async () => {
  const {records} = mockHost()
  const call = mqttInterceptors(async address => {
    if (address === 'device/offline') throw new Error('offline')
    return {code: 10000}
  })
  await call('device/offline', {}).catch(() => {})
  await call('device/online', {})
  await vi.waitFor(() => expect(records).not.toEqual([]))
  expect(records).toMatchObject([{request_url: 'device/online'}])
})
