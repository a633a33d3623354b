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

/** The cloud's next answer: its HTTP status, 0 for none, and its body. */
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
  // What was said a while ago may be said again.
  time += 10_000
  vi.spyOn(performance, 'now').mockReturnValue(time)
})

const ask = {plans: method('vas.protect.Ask'), goods: method('vas.goodsInfo.Ask', PostGoods)}
const offline = 'Network error. Please try again.'

test.each(['plans', 'goods'] as const)(
  "%s are worded in the phone's language, on the mainland as well",
  async layer => {
    answer = {status: 200, data: {code: 10000}}
    await ask[layer]()
    expect(decryptByBase64(String(sent['x-pcs-client-ua']))).toMatchObject({language: 'zh_TW'})
  },
)

test('an answer without data is an empty record about plans, and nothing about goods', async () => {
  answer = {status: 200, data: {code: '10000', data: null}}
  expect([await ask.plans(), await Post('/vas.protect.Ask')]).toEqual([{}, {}])
  expect(await ask.goods({goodsType: 'vipStrategy'})).toBeNull()
})

test.each<[string, keyof typeof ask, typeof answer, object, string[]]>([
  ['an ended sign-in', 'goods', {status: 200, data: {code: 12001}}, {code: 12001, msg: expect.stringMatching(/./)}, []],
  ['a refusal', 'goods', {status: 200, data: {code: 13405, desc: 'gone'}}, {code: 13405, msg: 'gone'}, []],
  ['a busy shop', 'goods', {status: 503, data: {}}, {code: 503, msg: 'Server is not available'}, [offline]],
  ['an odd status', 'goods', {status: 599, data: {}}, {code: 599, msg: 'Connection error 599'}, [offline]],
  ['no network', 'goods', {status: 0}, {code: -1}, [offline]],
  ['haste', 'plans', {status: 200, data: {code: 13400}}, {code: 13400}, [expect.stringMatching(/./)]],
  ['no network for plans', 'plans', {status: 0}, {code: -1}, [expect.stringMatching(/./)]],
])('%s', async (_case, layer, next, failure, toasts) => {
  answer = next
  await expect(ask[layer]()).rejects.toMatchObject(failure)
  expect(getToasts().map(({text}) => text)).toEqual(toasts)
})

test('what a quiet request did not tell is told by whoever gives up on it, and all else once', async () => {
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

test('a look that nobody asked for tells of no refusal', async () => {
  answer = {status: 200, data: {code: 13400}}
  await expect(ask.plans({}, {quiet: true})).rejects.toMatchObject({isTold: false})
  expect(getToasts()).toEqual([])
})

test('a page that asks much without a network hears of it once', async () => {
  answer = {status: 0}
  await Promise.allSettled([ask.plans(), ask.goods(), ask.goods()])
  expect(getToasts()).toHaveLength(1)
})
