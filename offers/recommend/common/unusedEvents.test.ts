import {mockHost} from '@app/workbench/test/mockHost'
import {beforeEach, expect, test} from 'vitest'
import {sendNetWorkErrorLog, sendServiceListRender} from './unusedEvents'

let host: ReturnType<typeof mockHost>
beforeEach(() => {
  host = mockHost()
})

test.each([
  [{recommend_load: 300, cache_load: 120}, ['network', 300, 'cache', 120]],
  [{recommend_load: 0, cache_load: 120}, ['cache', 120]],
  [{recommend_load: 0, cache_load: 0}, []],
])('reports each load time above zero: %j', (loads, told) => {
  sendServiceListRender({...loads, rnView_load: 40})
  expect(host.records.flatMap(record => [record.render_pass_name, record.time_to_render_millis])).toEqual(told)
})

test.each([
  ['wifi', {code: 500, type: 'wifi'}],
  [undefined, {code: 500}],
])('logs a failed request with the network type from the host: %s', async (networkType, message) => {
  if (networkType) host = mockHost({'common/getApplicationInfo?': {networkType}})
  await sendNetWorkErrorLog({error_module_rn: 'offers', error_message: {code: 500}})
  expect(host.records.map(({error_message}) => JSON.parse(String(error_message)))).toEqual([message])
})
