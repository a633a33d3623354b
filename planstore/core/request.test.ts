import {initI18n} from '@app/runtime/i18n/initI18n'
import {decryptByBase64, encryptByBase64} from '@app/runtime/request/codec'
import {planStoreTables} from '@app/texts/planstore/tables'
import {toast} from '@app/ui/toast'
import {getToasts} from '@app/ui/toastMessages'
import {fakeHost} from '@app/workbench/test/fakeHost'
import axios, {AxiosError} from 'axios'
import {beforeEach, expect, test, vi} from 'vitest'
import {method, Post, PostGoods} from './request'
import {tellFailed} from './tellFailed'

vi.mock('@app/runtime/edition/edition', async original => {
  const {edition, ...rest} = await original<typeof import('@app/runtime/edition/edition')>()
  return {...rest, edition: {...edition, region: 'mainland'}}
})

await initI18n({tables: planStoreTables}, 'en-US')
const clientUA = encryptByBase64({language: 'zh-TW'})
fakeHost({
  'common/getOauthInfo': {host: 'h', username: 'robin', password: 'p', clientUA},
  'common/getUserInfo': {userId: 'u'},
})

/** The server's next response: its HTTP status (0 for no response) and its body. */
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

const ask = {plans: method('vas.protect.Ask'), goods: method('vas.goodsInfo.Ask', PostGoods)}
const offline = 'Network error. Please try again.'

test.each(['plans', 'goods'] as const)(
  "sends the phone's language with requests about %s, in the mainland edition too",
  async layer => {
    answer = {status: 200, data: {code: 10000}}
    await ask[layer]()
    expect(decryptByBase64(String(sent['x-pcs-client-ua']))).toMatchObject({language: 'zh_TW'})
  },
)

test('resolves a response without data to an empty object for plans, and to null for goods', async () => {
  answer = {status: 200, data: {code: '10000', data: null}}
  expect([await ask.plans(), await Post('/vas.protect.Ask')]).toEqual([{}, {}])
  expect(await ask.goods({goodsType: 'vipStrategy'})).toBeNull()
})

test.each<[string, keyof typeof ask, typeof answer, object, string[]]>([
  [
    'an expired session',
    'goods',
    {status: 200, data: {code: 12001}},
    {code: 12001, msg: expect.stringMatching(/./)},
    [],
  ],
  [
    'an error code from the server',
    'goods',
    {status: 200, data: {code: 13405, desc: 'gone'}},
    {code: 13405, msg: 'gone'},
    [],
  ],
  ['an unavailable server', 'goods', {status: 503, data: {}}, {code: 503, msg: 'Server is not available'}, [offline]],
  ['an unknown HTTP status', 'goods', {status: 599, data: {}}, {code: 599, msg: 'Connection error 599'}, [offline]],
  ['no network when requesting goods', 'goods', {status: 0}, {code: -1}, [offline]],
  ['haste', 'plans', {status: 200, data: {code: 13400}}, {code: 13400}, [expect.stringMatching(/./)]],
  ['no network when requesting plans', 'plans', {status: 0}, {code: -1}, [expect.stringMatching(/./)]],
])('%s', async (_case, layer, next, failure, toasts) => {
  answer = next
  await expect(ask[layer]()).rejects.toMatchObject(failure)
  expect(getToasts().map(({text}) => text)).toEqual(toasts)
})

test('`tellFailed` shows the errors that quiet requests left out, and no error twice', async () => {
  const said = async (next: typeof answer, options?: {quiet: boolean}) => {
    answer = next
    toast.removeAll()
    tellFailed(await ask.plans({}, options).catch(failure => failure), 'Not changed')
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
  await expect(ask.plans({}, {quiet: true})).rejects.toMatchObject({isTold: false})
  expect(getToasts()).toEqual([])
})

test('shows the offline message only once when several requests fail together', async () => {
  answer = {status: 0}
  await Promise.allSettled([ask.plans(), ask.goods(), ask.goods()])
  expect(getToasts()).toHaveLength(1)
})
