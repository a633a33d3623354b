/*
 * Runs both kinds of interceptors on real axios clients whose adapters answer in memory, and
 * checks the records that reach a mocked host. Records are sent without holding up the response,
 * so the tests poll for them instead of reading them right after a request. To prove that
 * something is not sent, a test follows it with a request that must be logged and then counts the
 * records.
 */
import {mockHost} from '@app/workbench/test/mockHost'
import axios, {AxiosError} from 'axios'
import {afterEach, beforeEach, describe, expect, test, vi} from 'vitest'
import {WRONG_DATE} from './errorCode'
import {axErrorInterceptors, axInterceptors} from './interceptors'
import {wasReported} from './markReported'

const SUCCESS = 10000
const SIGNED_OUT = 12001

let host: ReturnType<typeof mockHost>
// Each test gets a new host with an empty list of records. The network type it answers with
// appears as `app_net_status` in timing records.
beforeEach(() => {
  host = mockHost({'common/getApplicationInfo?': {networkType: 'wifi'}})
})
// Undoes the fixed values of `Math.random`, which would otherwise decide the sampling in later
// tests.
afterEach(() => vi.restoreAllMocks())

/** Creates an HTTP client whose server responds with these codes, one after another. */
const createClient = (...codes: number[]) =>
  axios.create({
    baseURL: 'https://a.example',
    // The HTTP status is 200 whatever the code, because the server's own code is in the body. Each
    // request takes the next code from the list, so a test must pass as many codes as it sends
    // requests.
    adapter: async config => ({data: {code: codes.shift()}, status: 200, statusText: '', headers: {}, config}),
  })

/** Creates an HTTP client whose requests fail with this HTTP status, or without a response. */
const createFailingClient = (status?: number) =>
  axios.create({
    // Throws the same kind of error as axios itself. Without a status there is no response at all,
    // as when the connection is lost, and the interceptor then has to fall back to the code -1.
    adapter: async config => {
      const response = status ? {data: '', status, statusText: '', headers: {}, config} : undefined
      throw new AxiosError('no luck', undefined, config, null, response)
    },
  })

/** Waits for a record with these fields, and returns all records that were sent until then. */
async function waitForRecord(fields: object) {
  // The returned list also holds records that arrived before the awaited one, so its length shows
  // whether an earlier request was logged by mistake.
  await vi.waitFor(() => expect(host.records).toContainEqual(expect.objectContaining(fields)))
  return host.records
}

describe('the error log', () => {
  test('contains an unexpected code, without secrets', async () => {
    const client = createClient(WRONG_DATE)
    axErrorInterceptors(client, 'scenes', '1')
    // The module in the body takes precedence over 'scenes', which was given for the whole client.
    await client.post('/x', {requestModule: 'protect-rn', password: 'hunter2'})
    await vi.waitFor(() => expect(host.records).toHaveLength(1))
    expect(host.records[0]).toMatchObject({
      code: WRONG_DATE,
      url: 'https://a.example/x',
      reqParam: '{"requestModule":"protect-rn","password":"***"}',
      error_module_rn: 'protect-rn',
      error_type: 'promise',
      tag_type: 'plat_interface_tag',
      rn_info: '{"version":"1"}',
    })
    // Searches the whole record, since the request's body could also appear in a field other than
    // `reqParam`, such as the message.
    expect(JSON.stringify(host.records)).not.toContain('hunter2')
  })

  test.each([
    ['the HTTP status of a failed request', {status: 500, code: 500}],
    ['-1 for a missing response', {status: undefined, code: -1}],
  ])('contains %s', async (_case, {status, code}) => {
    const client = createFailingClient(status)
    axErrorInterceptors(client, 'scenes', '1')
    // The interceptor must reject with the original error, so that the caller still learns of the
    // failure.
    await expect(client.post('/x')).rejects.toThrow('no luck')
    await vi.waitFor(() => expect(host.records).toHaveLength(1))
    expect(host.records[0]).toMatchObject({code, msg: 'no luck', tag_type: 'transport_interface_tag'})
  })

  test.each([
    ['the code 10000', SUCCESS],
    ['the code 200', 200],
    ['an ignored code', SIGNED_OUT],
  ])("doesn't contain responses with %s", async (_case, code) => {
    // The first request gets the code that must not be logged, the second gets one that must be. A
    // length of 1 then proves that the first left no record.
    const client = createClient(code, WRONG_DATE)
    axErrorInterceptors(client, 'scenes', '1', [SIGNED_OUT])
    await client.post('/x')
    // Send a request that must be logged, and expect only that.
    await client.post('/x')
    expect(await waitForRecord({code: WRONG_DATE})).toHaveLength(1)
  })
})

describe('the mark for reported failures', () => {
  test('is set on a logged response', async () => {
    const client = createClient(WRONG_DATE)
    axErrorInterceptors(client, 'scenes', '1')
    const {data} = await client.post('/x')
    // The mark is kept outside the object, so the caller sees the body exactly as the server sent
    // it.
    expect(data).toEqual({code: WRONG_DATE})
    expect(wasReported(data)).toBe(true)
  })

  test('is set on the error of a failed request', async () => {
    const client = createFailingClient(500)
    axErrorInterceptors(client, 'scenes', '1')
    // Turns the rejection into a value, because the mark belongs to this very error object.
    const failure = await client.post('/x').catch(error => error)
    expect(wasReported(failure)).toBe(true)
  })

  test("isn't set on a response with an ignored code", async () => {
    const client = createClient(SIGNED_OUT)
    axErrorInterceptors(client, 'scenes', '1', [SIGNED_OUT])
    const {data} = await client.post('/x')
    expect(wasReported(data)).toBe(false)
  })
})

describe('timing', () => {
  // The cast is needed because axios doesn't know this field in its request options.
  const measured = {isNeedReportTrackData: true} as object

  test('describes a measured request', async () => {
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

  // The second call finds the flag on the client and adds nothing. Otherwise, the two requests
  // would give four records.
  test('is sent once per request, even if the interceptors are added twice', async () => {
    const client = createClient(SUCCESS, SUCCESS)
    axInterceptors({client})
    axInterceptors({client})
    await client.post('/first', {}, measured)
    await client.post('/second', {}, measured)
    expect(await waitForRecord({config_url: '/second'})).toHaveLength(2)
  })

  test("isn't sent for other requests", async () => {
    const client = createClient(SUCCESS, SUCCESS)
    axInterceptors({client})
    await client.post('/other')
    await client.post('/measured', {}, measured)
    expect(await waitForRecord({config_url: '/measured'})).toHaveLength(1)
  })

  test('is sent for only 1 in 100 successful requests', async () => {
    // The first request draws 0.5 and is skipped. The second draws 0.005, which is below 1 in 100,
    // and is sent.
    vi.spyOn(Math, 'random').mockReturnValueOnce(0.5).mockReturnValueOnce(0.005)
    const client = createClient(SUCCESS, SUCCESS)
    axInterceptors({client, samplingValue: 100})
    await client.post('/skipped', {}, measured)
    await client.post('/sampled', {}, measured)
    expect(await waitForRecord({config_url: '/sampled'})).toHaveLength(1)
  })

  test('is sent for every failed request', async () => {
    // This draw would skip a successful request, so the record can only come from the rule that
    // failed requests bypass sampling.
    vi.spyOn(Math, 'random').mockReturnValue(0.5)
    const client = createClient(WRONG_DATE)
    axInterceptors({client, samplingValue: 100})
    await client.post('/failed', {}, measured)
    expect(await waitForRecord({config_url: '/failed'})).toHaveLength(1)
  })
})
