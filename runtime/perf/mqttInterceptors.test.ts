import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test, vi} from 'vitest'
import {mqttInterceptors} from './mqttInterceptors'

test.each([
  [{properties: {power: 1, mode: 2}}, 'power,mode'],
  ['{"service":["start","stop"]}', 'start,stop'],
  [{properties: 'power', service: 'start'}, 'power'],
  [{other: 1}, ''],
  ['not JSON', ''],
])('records a call with payload %j under the name "%s"', async (payload, config_url) => {
  const {records} = mockHost()
  const call = mqttInterceptors(async () => ({code: 10000, data: 'on'}))
  expect(await call('device/1', payload, undefined, 'scenes', 'app', '1')).toEqual({code: 10000, data: 'on'})
  await vi.waitFor(() => expect(records).toHaveLength(1))
  expect(records[0]).toMatchObject({config_url, request_url: 'device/1', request_type: 'mqtt', module: 'scenes'})
})

test('rejects with the original error if a call fails, and records no time', async () => {
  const {records} = mockHost()
  await expect(mqttInterceptors(() => Promise.reject(new Error('offline')))('device/1', {})).rejects.toThrow('offline')
  expect(records).toEqual([])
})
