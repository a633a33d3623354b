import {initI18n} from '@app/runtime/i18n/initI18n'
import {decodeClientUA} from '@app/runtime/session'
import {showcaseTables} from '@app/texts/showcase/tables'
import {toast} from '@app/ui/toast'
import {refusal} from '@app/workbench/cloud/responses'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import axios, {type AxiosResponse, type InternalAxiosRequestConfig} from 'axios'
import {beforeAll, beforeEach, expect, test, vi} from 'vitest'
import {fetchLikes} from './fetchLikes'
import {Post} from './request'
import {homeBannerList} from './services/homeServices'

const method = 'product.index.tabList'
const sendRequest = () => Post(`v1/${method}`, {}, true)
const toastInfo = vi.spyOn(toast, 'info')

beforeAll(() => initI18n({tables: showcaseTables, emptyIsText: true}, 'en'))
beforeEach(() => toastInfo.mockClear())

test('shows a message from the server and rejects with a code, even if the request succeeded', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[method]: {envelope: {code: 10000, data: {list: []}, errorDesc: 'Back at noon'}}}})
  await expect(sendRequest()).rejects.toEqual({code: 19999})
  expect(toastInfo).toHaveBeenCalledWith('Back at noon')
})

test.each([
  [12001, 'Invalid login. Please login again', true],
  ['12001', 'simulated error', false],
  ['14215', 'This member is already in your home.', false],
  [10001, 'simulated error', false],
])('rejects code %j with the message "%s"', async (code, desc, signsOut) => {
  const phone = simulatePhone()
  phone.cloud({answers: {[method]: refusal(code, {message: 'simulated error'})}})
  await expect(sendRequest()).rejects.toMatchObject({
    code,
    desc,
    error_module_rn: 'RivuzizIrezez',
    tag_type: 'plat_interface_tag',
  })
  await vi.waitFor(() => expect(phone.state.settings.signedIn).toBe(!signsOut))
})

test('without a network, requests fail with a connection error and likes are empty', async () => {
  simulatePhone({network: 'none'})
  await expect(sendRequest()).rejects.toMatchObject({msg: '连接到服务器失败', code: ''})
  expect(await fetchLikes(201)).toEqual({})
})

test("sends the user's country with each request", async () => {
  simulatePhone()
  const descriptors: unknown[] = []
  const send = axios.defaults.adapter as (config: InternalAxiosRequestConfig) => Promise<AxiosResponse>
  axios.defaults.adapter = config => {
    descriptors.push(decodeClientUA(config.headers['x-pcs-client-ua']))
    return send(config)
  }
  expect((await homeBannerList()).list).toHaveLength(4)
  expect(descriptors).toEqual([expect.objectContaining({country: 'US', language: 'en-US'})])
})
