import {initI18n} from '@app/runtime/i18n/initI18n'
import {decryptByBase64, encryptByBase64} from '@app/runtime/request/codec'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {mockHost} from '@app/workbench/test/mockHost'
import axios, {AxiosError} from 'axios'
import {beforeEach, expect, test, vi} from 'vitest'
import {method, Post, PostGoods} from './request'
import {showFailure} from './showFailure'

vi.mock('@app/runtime/edition/edition', async original => {
  const {edition, ...rest} = await original<typeof import('@app/runtime/edition/edition')>()
  return {...rest, edition: {...edition, region: 'mainland'}}
})

await initI18n({tables: planStoreTables}, 'en-US')
const clientUA = encryptByBase64({language: 'zh-TW'})
mockHost({
  'common/getOauthInfo': {host: 'h', username: 'robin', password: 'p', clientUA},
  'common/getUserInfo': {userId: 'u'},
})

/** The server's next response. Status 0 means no response. */
let answer: {status: number; data?: object}
let sent: Record<string, unknown> = {}
axios.defaults.adapter = async config => {
  sent = config.headers
  const {status, data} = answer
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

const requests = {plans: method('vas.protect.Ask'), goods: method('vas.goodsInfo.Ask', PostGoods)}
const offline = 'Network error. Please try again.'

test.each(['plans', 'goods'] as const)(
  "sends the phone's language with requests about %s, in the mainland edition too",
  async layer => {
    answer = {status: 200, data: {code: 10000}}
    await requests[layer]()
    expect(decryptByBase64(String(sent['x-pcs-client-ua']))).toMatchObject({language: 'zh_TW'})
  },
)

test('resolves a response without data to an empty object for plans, and to null for goods', async () => {
  answer = {status: 200, data: {code: '10000', data: null}}
  expect([await requests.plans(), await Post('/vas.protect.Ask')]).toEqual([{}, {}])
  expect(await requests.goods({goodsType: 'vipStrategy'})).toBeNull()
})

test.each<[string, keyof typeof requests, typeof answer, object, string[]]>([
  [
    'rejects with a message for an expired session, without showing it',
    'goods',
    {status: 200, data: {code: 12001}},
    {code: 12001, msg: expect.stringMatching(/./)},
    [],
  ],
  [
    "rejects with the server's message for an unknown error code, without showing it",
    'goods',
    {status: 200, data: {code: 13405, desc: 'gone'}},
    {code: 13405, msg: 'gone'},
    [],
  ],
  [
    'shows the offline message if the server is unavailable',
    'goods',
    {status: 503, data: {}},
    {code: 503, msg: 'Server is not available'},
    [offline],
  ],
  [
    'shows the offline message for an unknown HTTP status',
    'goods',
    {status: 599, data: {}},
    {code: 599, msg: 'Connection error 599'},
    [offline],
  ],
  ['shows the offline message if a goods request has no network', 'goods', {status: 0}, {code: -1}, [offline]],
  [
    'shows an error message after too many plan requests',
    'plans',
    {status: 200, data: {code: 13400}},
    {code: 13400},
    [expect.stringMatching(/./)],
  ],
  [
    'shows an error message if a plan request has no network',
    'plans',
    {status: 0},
    {code: -1},
    [expect.stringMatching(/./)],
  ],
])('%s', async (_case, layer, next, failure, toasts) => {
  answer = next
  await expect(requests[layer]()).rejects.toMatchObject(failure)
  expect(getToasts().map(({text}) => text)).toEqual(toasts)
})

test('`showFailure` shows the error of a quiet request, but no error twice', async () => {
  const said = async (next: typeof answer, options?: {quiet: boolean}) => {
    answer = next
    toast.removeAll()
    showFailure(await requests.plans({}, options).catch(failure => failure), 'Not changed')
    return getToasts().map(({text}) => text)
  }
  expect(await said({status: 0}, {quiet: true})).toEqual(['Network unavailable. Please check your connection.'])
  expect(await said({status: 503}, {quiet: true})).toEqual(['Not changed'])
  expect(await said({status: 200, data: {code: 10001}})).toEqual(['Not changed'])
  expect(await said({status: 200, data: {code: 13002}})).toEqual(['Device offline'])
  expect(await said({status: 200, data: {code: 13002}}, {quiet: true})).toEqual(['Device offline'])
  expect(await said({status: 200, data: {code: 12001}})).toHaveLength(1)
})

test('shows no error message for a quiet request that the server rejects', async () => {
  answer = {status: 200, data: {code: 13400}}
  await expect(requests.plans({}, {quiet: true})).rejects.toMatchObject({isTold: false})
  expect(getToasts()).toEqual([])
})

test('shows the offline message only once when several requests fail together', async () => {
  answer = {status: 0}
  await Promise.allSettled([requests.plans(), requests.goods(), requests.goods()])
  expect(getToasts()).toHaveLength(1)
})
