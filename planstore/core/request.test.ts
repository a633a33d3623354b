import {initI18n} from '@app/runtime/i18n/initI18n'
import {decryptByBase64, encryptByBase64} from '@app/runtime/request/codec'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {mockHost} from '@app/workbench/test/mockHost'
import axios, {AxiosError} from 'axios'
import {beforeEach, expect, test, vi} from 'vitest'
import {method, PostGoods} from './request'
import {showFailure} from './showFailure'

// `request.ts` reads the edition while it loads, which is too early for `setEdition`.
vi.mock('@app/runtime/edition/edition', async original => {
  const {edition, ...rest} = await original<typeof import('@app/runtime/edition/edition')>()
  return {...rest, edition: {...edition, region: 'mainland'}}
})

await initI18n({tables: planStoreTables}, 'en-US')
mockHost({
  'common/getOauthInfo': {host: 'h', username: 'robin', password: 'p', clientUA: encryptByBase64({language: 'zh-TW'})},
  'common/getUserInfo': {userId: 'u'},
})

interface Response {
  status: number
  data?: object
}
const noResponse: Response = {status: 0}
const unavailable: Response = {status: 503, data: {}}
const refusal = (code: number, desc?: string): Response => ({status: 200, data: {code, desc}})

const SIGNED_OUT = 12001
const DEVICE_OFFLINE = 13002
const TOO_MANY_REQUESTS = 13400
const UNKNOWN_CODE = 13405

/** The server's next response, and the headers of the last request. */
let nextResponse: Response
let sentHeaders: Record<string, unknown> = {}
axios.defaults.adapter = async config => {
  sentHeaders = config.headers
  const {status, data} = nextResponse
  const response = {status, data: JSON.stringify(data), statusText: '', headers: {}, config}
  if (status === 200) return response
  throw new AxiosError('failed', undefined, config, undefined, status ? response : undefined)
}

let time = 0
beforeEach(() => {
  toast.removeAll()
  // Move the clock forward so that throttled messages can show again.
  time += 10_000
  vi.spyOn(performance, 'now').mockReturnValue(time)
})

const fetchPlans = method('vas.protect.Ask')
const fetchOffers = method('vas.goodsInfo.Ask', PostGoods)
const getToastTexts = () => getToasts().map(({text}) => text)

test.each([
  ['plans', fetchPlans],
  ['offers', fetchOffers],
])("sends the phone's language with requests about %s, in the mainland edition too", async (_subject, fetch) => {
  nextResponse = {status: 200, data: {code: 10000}}
  await fetch()
  // The protocol of the mainland edition would replace this language with zh_CN.
  expect(decryptByBase64(String(sentHeaders['x-pcs-client-ua']))).toMatchObject({language: 'zh_TW'})
})

test.each([
  ['an empty object if a response about plans has no data', {fetch: fetchPlans, data: {}}],
  ['null if a response about offers has no data', {fetch: fetchOffers, data: null}],
])('returns %s', async (_case, {fetch, data}) => {
  nextResponse = {status: 200, data: {code: '10000', data: null}}
  expect(await fetch()).toEqual(data)
})

const anyText = expect.stringMatching(/./)

test.each([
  ['an expired session', {response: refusal(SIGNED_OUT), failure: {code: SIGNED_OUT, msg: anyText}}],
  [
    "an unknown error code, with the server's message",
    {response: refusal(UNKNOWN_CODE, 'gone'), failure: {code: UNKNOWN_CODE, msg: 'gone'}},
  ],
])('leaves it to the caller to tell the user why offers are missing: %s', async (_case, {response, failure}) => {
  nextResponse = response
  await expect(fetchOffers()).rejects.toMatchObject(failure)
  expect(getToastTexts()).toEqual([])
})

test.each([
  ['the server is unavailable', {response: unavailable, failure: {code: 503, msg: 'Server is not available'}}],
  ['the HTTP status is unknown', {response: {status: 599}, failure: {code: 599, msg: 'Connection error 599'}}],
  ['there is no network', {response: noResponse, failure: {code: -1}}],
])('shows the offline message if offers are missing because %s', async (_case, {response, failure}) => {
  nextResponse = response
  await expect(fetchOffers()).rejects.toMatchObject(failure)
  expect(getToastTexts()).toEqual(['Network error. Please try again.'])
})

test.each([
  ['too many requests', {response: refusal(TOO_MANY_REQUESTS), code: TOO_MANY_REQUESTS}],
  ['a missing network', {response: noResponse, code: -1}],
])('shows a message if plans are missing because of %s', async (_case, {response, code}) => {
  nextResponse = response
  await expect(fetchPlans()).rejects.toMatchObject({code})
  expect(getToastTexts()).toEqual([anyText])
})

test('shows no message for a quiet request that the server refuses', async () => {
  nextResponse = refusal(TOO_MANY_REQUESTS)
  await expect(fetchPlans({}, {quiet: true})).rejects.toMatchObject({isTold: false})
  expect(getToastTexts()).toEqual([])
})

test('shows the offline message only once when several requests fail together', async () => {
  nextResponse = noResponse
  await Promise.allSettled([fetchPlans(), fetchOffers(), fetchOffers()])
  expect(getToasts()).toHaveLength(1)
})

test.each([
  ['a missing network', {response: noResponse, text: 'Network unavailable. Please check your connection.'}],
  ['a camera that is offline', {response: refusal(DEVICE_OFFLINE), text: 'Device offline'}],
  ['an unknown reason', {response: unavailable, text: 'Not changed'}],
])('`showFailure` tells the user why a quiet request failed: %s', async (_case, {response, text}) => {
  nextResponse = response
  const failure = await fetchPlans({}, {quiet: true}).catch(error => error)
  showFailure(failure, 'Not changed')
  expect(getToastTexts()).toEqual([text])
})

test.each([
  ['after the message for its error code', DEVICE_OFFLINE],
  ['after the message for an expired session', SIGNED_OUT],
])('`showFailure` shows no second message %s', async (_case, code) => {
  nextResponse = refusal(code)
  const failure = await fetchPlans().catch(error => error)
  expect(getToasts()).toHaveLength(1)
  showFailure(failure, 'Not changed')
  expect(getToasts()).toHaveLength(1)
})

test('`showFailure` shows the given text if the error code has no message', async () => {
  nextResponse = refusal(UNKNOWN_CODE)
  const failure = await fetchPlans().catch(error => error)
  showFailure(failure, 'Not changed')
  expect(getToastTexts()).toEqual(['Not changed'])
})
