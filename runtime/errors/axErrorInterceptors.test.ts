/*
 * Sends requests through clients whose adapters answer or fail locally, so no network is involved,
 * and checks what the interceptors log and mark. The interceptors don't wait for the log, so tests
 * poll for records. The marks are set before the request's promise settles, so they can be checked
 * right away.
 */
import {mockHost} from '@app/workbench/test/mockHost'
import axios, {AxiosError} from 'axios'
import {beforeEach, describe, expect, test, vi} from 'vitest'
import {axErrorInterceptors} from './axErrorInterceptors'
import {wasReported} from './markReported'

const SUCCESS = 10000
/**
 * Not a success code by itself: the interceptors skip it only if a test passes it as an ignored
 * code.
 */
const SIGNED_OUT = 12001
const UNEXPECTED_CODE = 13000

let host: ReturnType<typeof mockHost>
// Tests count records, so each one starts with a new mock host.
beforeEach(() => {
  host = mockHost()
})

/** Creates an HTTP client whose server responds with these codes, one after another. */
const createClient = (...codes: number[]) =>
  axios.create({
    baseURL: 'https://a.example',
    // Each request uses up one code. A request beyond the last gets `undefined`, which would be
    // logged as a failure. `config` must be returned because the interceptor reads the URL and
    // body from it.
    adapter: async config => ({data: {code: codes.shift()}, status: 200, statusText: '', headers: {}, config}),
  })

/** Creates an HTTP client whose requests fail with this HTTP status, or without a response. */
const createFailingClient = (status?: number) =>
  axios.create({
    adapter: async config => {
      // Without a status there is no response at all, which is the case that the interceptor logs
      // as -1.
      const response = status ? {data: '', status, statusText: '', headers: {}, config} : undefined
      throw new AxiosError('no luck', undefined, config, null, response)
    },
  })

describe('the error log', () => {
  test('contains an unexpected code, without secrets', async () => {
    const client = createClient(UNEXPECTED_CODE)
    axErrorInterceptors(client, 'scenes', '1')
    // The module in the request replaces the client's own in the error log.
    await client.post('/x', {requestModule: 'protect-rn', password: 'hunter2'})
    await vi.waitFor(() => expect(host.records).toHaveLength(1))
    // By the time the interceptor runs, axios has turned the body into JSON, so `reqParam` is
    // text. The interceptor passes it on as it is; the password is masked later on the way to the
    // log.
    expect(host.records[0]).toMatchObject({
      code: UNEXPECTED_CODE,
      url: 'https://a.example/x',
      reqParam: '{"requestModule":"protect-rn","password":"***"}',
      error_module_rn: 'protect-rn',
      error_type: 'promise',
      tag_type: 'plat_interface_tag',
      rn_info: '{"version":"1"}',
    })
    // Searches the whole record, since the report is also contained in `error_message` as JSON,
    // not just in `reqParam`.
    expect(JSON.stringify(host.records)).not.toContain('hunter2')
  })

  test.each([
    ['the HTTP status of a failed request', {status: 500, code: 500}],
    ['-1 for a missing response', {status: undefined, code: -1}],
  ])('contains %s', async (_case, {status, code}) => {
    const client = createFailingClient(status)
    axErrorInterceptors(client, 'scenes', '1')
    await expect(client.post('/x')).rejects.toThrow('no luck')
    await vi.waitFor(() => expect(host.records).toHaveLength(1))
    expect(host.records[0]).toMatchObject({code, msg: 'no luck', tag_type: 'transport_interface_tag'})
  })

  test.each([
    ['the code 10000', SUCCESS],
    ['the code 200', 200],
    ['an ignored code', SIGNED_OUT],
  ])("doesn't contain responses with %s", async (_case, code) => {
    // With 200, for example, the first request gets 200 and the second 13000, so a single record
    // with 13000 is expected.
    const client = createClient(code, UNEXPECTED_CODE)
    axErrorInterceptors(client, 'scenes', '1', [SIGNED_OUT])
    await client.post('/x')
    // Send a request that must be logged, and expect only that.
    await client.post('/x')
    await vi.waitFor(() => expect(host.records).not.toEqual([]))
    expect(host.records).toMatchObject([{code: UNEXPECTED_CODE}])
  })
})

describe('the mark for reported failures', () => {
  test('is set on a logged response', async () => {
    const client = createClient(UNEXPECTED_CODE)
    axErrorInterceptors(client, 'scenes', '1')
    const {data} = await client.post('/x')
    expect(data).toEqual({code: UNEXPECTED_CODE})
    // The response and its data are marked separately, so the data counts as reported even when a
    // caller throws it alone.
    expect(wasReported(data)).toBe(true)
  })

  test('is set on the error of a failed request', async () => {
    const client = createFailingClient(500)
    axErrorInterceptors(client, 'scenes', '1')
    // Turns the rejection into a value. It is the same object that the interceptor marked, so an
    // `ErrorBoundary` wouldn't report it again.
    const failure = await client.post('/x').catch(error => error)
    expect(wasReported(failure)).toBe(true)
  })

  test("isn't set on a response with an ignored code", async () => {
    const client = createClient(SIGNED_OUT)
    axErrorInterceptors(client, 'scenes', '1', [SIGNED_OUT])
    const {data} = await client.post('/x')
    // Ignored codes return before the mark is set. If a caller throws such data and nobody catches
    // it, the boundary can still report it.
    expect(wasReported(data)).toBe(false)
  })
})
