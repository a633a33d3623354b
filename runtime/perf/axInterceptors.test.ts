import {mockHost} from '@app/workbench/test/mockHost'
import axios from 'axios'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {axInterceptors} from './axInterceptors'

const SUCCESS = 10000
const FAILURE = 10001
const measured = {isNeedReportTrackData: true} as object

let host: ReturnType<typeof mockHost>
beforeEach(() => {
  host = mockHost({'common/getApplicationInfo?': {networkType: 'wifi'}})
})
afterEach(() => vi.restoreAllMocks())

/** Creates an HTTP client whose server responds with these codes, one after another. */
const createClient = (...codes: number[]) =>
  axios.create({
    baseURL: 'https://a.example',
    adapter: async config => ({data: {code: codes.shift()}, status: 200, statusText: '', headers: {}, config}),
  })

/** Waits for the record of the request to this path, and returns all records that were sent until then. */
async function waitForRecord(config_url: string) {
  await vi.waitFor(() => expect(host.records).toContainEqual(expect.objectContaining({config_url})))
  return host.records
}

test('sends a record of how long a request took', async () => {
  const client = createClient(SUCCESS)
  axInterceptors({client, module: 'scenes', sourceType: 'app', bundleVersion: '1'})
  await client.post('/x', {}, measured)
  await vi.waitFor(() => expect(host.records).toHaveLength(1))
  expect(host.records[0]).toEqual({
    event: 'Tracking',
    timestamp: expect.any(Number),
    request_url: 'https://a.example/x',
    base_url: 'https://a.example',
    config_url: '/x',
    request_consum: expect.any(Number),
    request_code: SUCCESS,
    module: 'scenes',
    request_type: 'http',
    event_id: 'f_request_spend_time',
    source_type: 'app',
    bundle_version: '1',
    sampling_value: 1,
    app_net_status: 'wifi',
  })
})

test('sends one record per request, even if the interceptors are added twice', async () => {
  const client = createClient(SUCCESS, SUCCESS)
  axInterceptors({client})
  axInterceptors({client})
  await client.post('/first', {}, measured)
  await client.post('/second', {}, measured)
  expect(await waitForRecord('/second')).toHaveLength(2)
})

test('sends no record for a request without `isNeedReportTrackData`', async () => {
  const client = createClient(SUCCESS, SUCCESS)
  axInterceptors({client})
  await client.post('/unmeasured')
  await client.post('/measured', {}, measured)
  expect(await waitForRecord('/measured')).toHaveLength(1)
})

test('sends a record for only 1 in 100 successful requests', async () => {
  vi.spyOn(Math, 'random').mockReturnValueOnce(0.5).mockReturnValueOnce(0.005)
  const client = createClient(SUCCESS, SUCCESS)
  axInterceptors({client, samplingValue: 100})
  await client.post('/skipped', {}, measured)
  await client.post('/sampled', {}, measured)
  expect(await waitForRecord('/sampled')).toHaveLength(1)
})

test('sends a record for every failed request', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5)
  const client = createClient(FAILURE)
  axInterceptors({client, samplingValue: 100})
  await client.post('/failed', {}, measured)
  expect(await waitForRecord('/failed')).toHaveLength(1)
})

test('names the module that the body of a request names, or else that of the client', async () => {
  const client = createClient(SUCCESS, SUCCESS)
  axInterceptors({client, module: 'scenes'})
  await client.post('/own', {}, measured)
  await client.post('/other', {requestModule: 'protect-rn'}, measured)
  expect(await waitForRecord('/other')).toMatchObject([{module: 'scenes'}, {module: 'protect-rn'}])
})
