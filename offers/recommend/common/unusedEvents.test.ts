import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {sendNetWorkErrorLog, sendServiceListRender} from './unusedEvents'

const fetched = {render_pass_name: 'network', time_to_render_millis: 300}
const cached = {render_pass_name: 'cache', time_to_render_millis: 120}

test.each([
  ['both load times', {recommend_load: 300, cache_load: 120}, [fetched, cached]],
  ['only the cache if nothing was fetched', {recommend_load: 0, cache_load: 120}, [cached]],
  ['nothing if no offers were shown', {recommend_load: 0, cache_load: 0}, []],
])('reports %s', (_case, loadTimes, events) => {
  const {records} = mockHost()
  sendServiceListRender({...loadTimes, rnView_load: 40})
  expect(records).toMatchObject(events)
})

const failedRequest = {error_module_rn: 'offers', error_message: {code: 500}}

test('logs a failed request with the network type', async () => {
  const {records} = mockHost({'common/getApplicationInfo?': {networkType: 'wifi'}})
  await sendNetWorkErrorLog(failedRequest)
  expect(records).toMatchObject([{error_message: '{"code":500,"type":"wifi"}'}])
})

test('logs a failed request even if the host does not provide the network type', async () => {
  const {records} = mockHost()
  await sendNetWorkErrorLog(failedRequest)
  expect(records).toMatchObject([{error_message: '{"code":500}'}])
})
