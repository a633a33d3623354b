import {mockHost} from '@app/workbench/test/mockHost'
import axios, {AxiosError} from 'axios'
import {beforeEach, describe, expect, test, vi} from 'vitest'
import {axErrorInterceptors, axInterceptors} from './interceptors'
import {wasReported} from './markReported'

let host: ReturnType<typeof mockHost>
beforeEach(() => {
  host = mockHost({'common/getApplicationInfo?': {networkType: 'wifi'}})
})

/** Creates an HTTP client whose server responds with this body, or fails with this status. */
const createClient = (body: unknown, status = 200) =>
  axios.create({
    baseURL: 'https://a.example',
    adapter: async config => {
      const response = {data: body, status, statusText: '', headers: {}, config}
      if (status === 200) return response
      throw new AxiosError('no luck', undefined, config, null, status ? response : undefined)
    },
  })
const waitForReports = () => new Promise(resolve => setTimeout(resolve, 5))

describe('the error log', () => {
  test.each([[200], [10000]])("doesn't log a response with code %i", async code => {
    const client = createClient({code})
    axErrorInterceptors(client, 'scenes', '1')
    await client.post('/x')
    await waitForReports()
    expect(host.records).toEqual([])
  })

  test('logs an unexpected code once, without secrets, and passes on the response', async () => {
    const client = createClient({code: 11013})
    axErrorInterceptors(client, 'scenes', '1')
    const answer = await client.post('/x', {requestModule: 'protect-rn', password: 'hunter2'})
    await waitForReports()
    expect(answer.data.code).toBe(11013)
    expect(wasReported(answer.data)).toBe(true)
    expect(host.records).toHaveLength(1)
    expect(host.records[0]).toMatchObject({
      code: 11013,
      url: 'https://a.example/x',
      reqParam: '{"requestModule":"protect-rn","password":"***"}',
      error_module_rn: 'protect-rn',
      error_type: 'promise',
      tag_type: 'plat_interface_tag',
      rn_info: '{"version":"1"}',
    })
    expect(JSON.stringify(host.records)).not.toContain('hunter2')
  })

  test('neither logs nor marks an ignored code', async () => {
    const client = createClient({code: 12001})
    axErrorInterceptors(client, 'scenes', '1', [12001])
    const {data} = await client.post('/x')
    await waitForReports()
    expect(host.records).toEqual([])
    expect(wasReported(data)).toBe(false)
  })

  test.each([
    ['a missing response', 0, -1],
    ['a server error', 500, 500],
  ])('logs %s with its code and still rejects', async (_case, status, code) => {
    const client = createClient({}, status)
    axErrorInterceptors(client, 'scenes', '1')
    const failure = await client.post('/x').catch(error => error)
    await waitForReports()
    expect(failure.message).toBe('no luck')
    expect(wasReported(failure)).toBe(true)
    expect(host.records).toHaveLength(1)
    expect(host.records[0]).toMatchObject({code, msg: 'no luck', tag_type: 'transport_interface_tag'})
  })
})

describe('timing', () => {
  const measured = {isNeedReportTrackData: true} as object

  test('sends one record per measured request, even if the interceptors are added twice', async () => {
    const client = createClient({code: 10000})
    axInterceptors({client, module: 'scenes', sourceType: 'app', bundleVersion: '1'})
    axInterceptors({client, module: 'scenes', sourceType: 'app', bundleVersion: '1'})
    await client.post('/x', {}, measured)
    await client.post('/x', {})
    await waitForReports()
    expect(host.records).toEqual([
      {
        event: 'Tracking',
        timestamp: expect.any(Number),
        request_url: 'https://a.example/x',
        base_url: 'https://a.example',
        config_url: '/x',
        request_consum: expect.any(Number),
        request_code: 10000,
        module: 'scenes',
        request_type: 'http',
        event_id: 'f_request_spend_time',
        source_type: 'app',
        bundle_version: '1',
        sampling_value: 1,
        app_net_status: 'wifi',
      },
    ])
  })

  test.each([
    [10000, 0.5, 0],
    [10000, 0.005, 1],
    [11013, 0.5, 1],
  ])('samples 1 in 100 successful requests: code %i with random number %f sends %i', async (code, draw, count) => {
    vi.spyOn(Math, 'random').mockReturnValue(draw)
    const client = createClient({code})
    axInterceptors({client, samplingValue: 100})
    await client.post('/x', {}, measured)
    await waitForReports()
    vi.restoreAllMocks()
    expect(host.records).toHaveLength(count)
  })
})
