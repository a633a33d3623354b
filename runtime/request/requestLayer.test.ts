import {createCloud} from '@app/workbench/cloud/createCloud'
import {getPassword} from '@app/workbench/cloud/getPassword'
import {lostRequest, refusal, serverError} from '@app/workbench/cloud/responses'
import type {CloudRequest, CloudSettings} from '@app/workbench/cloud/types'
import {mockHost} from '@app/workbench/test/mockHost'
import {serveCloud} from '@app/workbench/test/serveCloud'
import axios from 'axios'
import {afterEach, beforeEach, describe, expect, test, vi} from 'vitest'
import {axErrorInterceptors} from '../errors/interceptors'
import {wasReported} from '../errors/markReported'
import {session} from '../session'
import {encryptByBase64} from './codec'
import {createRequestLayer, type FailedCall, type RequestLayerOptions} from './requestLayer'
import {createServiceSigner, createSessionSigner} from './requestSigner'
import type {RequestCall} from './types'

const MINUTE = 60_000
const METHOD = 'user.info.GetUserCanaryInfo'
const requests: CloudRequest[] = []
const cloud = createCloud({
  answers: {
    [METHOD]: {name: 'Küche'},
    'iot.smart.Big': {envelope: '{"code":"10000","data":{"id":9007199254740993,"n":0.1}}'},
  },
  onRequest: request => requests.push(request),
})
const host = await serveCloud(cloud)
axios.defaults.adapter = 'http'

let user = 0
beforeEach(() => {
  requests.length = 0
  user += 1
})
afterEach(() => session.clockOffset.update(0))

const plugin = () => ({name: 'plan-store', version: '1'})
const credentials = async () => ({
  host,
  username: `user-${user}`,
  password: getPassword(`user-${user}`),
  clientUA: encryptByBase64({language: 'de-DE'}),
  clientVersion: '9',
  offsetTime: '0',
})
const signers = {
  session: {
    signer: createSessionSigner({credentials}),
    path: (method: string) => `v1/${method}`,
    wrongDate: {envelope: {code: 11013, date: '2024-03-05T07:08:09Z'}},
    end: {code: 11013},
    sends: 5,
  },
  service: {
    signer: createServiceSigner({credentials, plugin}),
    path: (method: string) => `/${method}`,
    wrongDate: {envelope: '', status: 412},
    end: {status: 412},
    sends: 6,
  },
}

const reportedCodes = vi.fn()
const rules: Omit<RequestLayerOptions, 'signer'> = {
  plugin,
  addInterceptors: client => axErrorInterceptors(client, 'plan-store', '1'),
  onDateRejected: () => reportedCodes('rejected date'),
  refused({body}) {
    reportedCodes(body.code)
    return {...body}
  },
  lost({answer, reqData}: FailedCall) {
    reportedCodes(answer.status)
    return {status: answer.status, reqData, failure: answer.failure}
  },
}
beforeEach(() => reportedCodes.mockClear())

test("sends a valid date right away if the host knows that the phone's clock is an hour off", async () => {
  const HOUR = 60 * MINUTE
  const name = `user-${user}`
  cloud.control(name, {clockSkewMs: HOUR})
  mockHost({
    'common/getOauthInfo': {...(await credentials()), offsetTime: HOUR},
    'common/getUserInfo': {userId: name},
  })
  const signIn = async () => {
    await session.refresh()
    return session
  }
  const {Post} = createRequestLayer(
    {...rules, signer: createServiceSigner({credentials: signIn, plugin})},
    (path: string) => ({
      path,
    }),
  )
  expect(await Post(`/${METHOD}`)).toEqual({name: 'Küche'})
  expect(requests).toHaveLength(1)
})

describe.each(Object.entries(signers))('the %s signer', (_scheme, {signer, path, wrongDate, end, sends}) => {
  const {Post} = createRequestLayer({...rules, signer}, (call: RequestCall) => call)
  const post = (settings: CloudSettings, call: Partial<RequestCall> = {}) => {
    cloud.control(`user-${user}`, settings)
    return Post({path: path(METHOD), fields: {name: 'Küche & Bad'}, ...call})
  }

  test('signs requests as the server expects, and returns the data', async () => {
    expect(await post({})).toEqual({name: 'Küche'})
    expect(requests).toMatchObject([{method: METHOD, data: {name: 'Küche & Bad'}, status: 200}])
  })

  test("resends a request with the server's time, and uses it for the next one", async () => {
    expect(await post({clockSkewMs: -20 * MINUTE})).toEqual({name: 'Küche'})
    expect(requests).toHaveLength(2)
    await post({})
    expect(requests).toHaveLength(3)
    expect(reportedCodes.mock.calls).toEqual([['rejected date']])
  })

  test('gives up after a few rejected dates', async () => {
    await expect(post({answers: {[METHOD]: wrongDate}})).rejects.toMatchObject(end)
    expect(requests).toHaveLength(sends)
  })

  test.each([
    [
      'a refusal by the server',
      refusal(12100, {message: 'no'}),
      {rejection: {code: 12100, desc: 'no'}, reported: [12100]},
    ],
    ['an HTTP error', serverError, {rejection: {status: 500, failure: {response: {status: 500}}}, reported: [500]}],
    [
      'a lost connection',
      lostRequest,
      {rejection: {status: 0, reqData: '{"data":{"name":"Küche & Bad"}}'}, reported: [0]},
    ],
    ["a response that isn't JSON", {envelope: '<html>'}, {rejection: {status: 0}, reported: [0]}],
  ])("after %s, rejects with the handler's value, marked as reported", async (_case, answer, expected) => {
    const failure = await post({answers: {[METHOD]: answer}}).then(String, reason => reason)
    expect(failure).toMatchObject(expected.rejection)
    expect(failure.failure ?? {}).not.toHaveProperty('config')
    expect(wasReported(failure)).toBe(true)
    expect(reportedCodes.mock.calls).toEqual([expected.reported])
  })

  test('reads integers beyond 2^53 exactly if `bigIntegers` is set', async () => {
    const big = await post({}, {path: path('iot.smart.Big'), bigIntegers: true})
    expect(big).toEqual({id: '9007199254740993', n: 0.1})
  })

  test("rejects with the signer's error if a request can't be signed, without calling the handlers", async () => {
    const unsigned = {...signer, sign: () => Promise.reject(new Error('refused by the host'))}
    const layer = createRequestLayer({...rules, signer: unsigned}, (call: RequestCall) => call)
    await expect(layer.Post({path: METHOD})).rejects.toThrow('refused by the host')
    expect(reportedCodes).not.toHaveBeenCalled()
  })
})
