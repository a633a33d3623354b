import {initI18n} from '@app/runtime/i18n/initI18n'
import {encryptByBase64} from '@app/runtime/request/codec'
import {decodeClientUA} from '@app/runtime/session'
import {showcaseTables} from '@app/texts/showcase/tables'
import {toast} from '@app/ui/toast'
import {refusal} from '@app/workbench/cloud/responses'
import {mockHost} from '@app/workbench/test/mockHost'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import axios, {type AxiosAdapter} from 'axios'
import {beforeAll, expect, onTestFinished, test, vi} from 'vitest'
import {homeProductCategoryList} from './services/homeServices'

const GET_CATEGORIES = 'product.index.tabList'
const SIGN_OUT = 'common/logout'
const SUCCESS = 10000
const SESSION_EXPIRED = 12001
/** Code of errors whose message the user has already seen. */
const ALREADY_SHOWN = 19999

beforeAll(() => initI18n({tables: showcaseTables, emptyIsText: true}, 'en'))

// A response with a message for the user counts as a failure, whatever its code.
test("shows the server's message for the user and rejects, even if the request succeeded", async () => {
  const phone = simulatePhone()
  const envelope = {code: SUCCESS, data: {list: []}, errorDesc: 'Back at noon'}
  phone.cloud({answers: {[GET_CATEGORIES]: {envelope}}})
  const showToast = vi.spyOn(toast, 'info')
  onTestFinished(() => showToast.mockRestore())
  await expect(homeProductCategoryList()).rejects.toEqual({code: ALREADY_SHOWN})
  expect(showToast).toHaveBeenCalledWith('Back at noon')
})

test.each([
  ['an expired session', 'Invalid login. Please login again', SESSION_EXPIRED],
  [
    'a member who is already in the home, even if the code is a string',
    'This member is already in your home.',
    '14215',
  ],
  ['any other error', "The server's own message", 10001],
])('explains %s: "%s"', async (_error, desc, code) => {
  const phone = simulatePhone()
  phone.cloud({answers: {[GET_CATEGORIES]: refusal(code, {message: "The server's own message"})}})
  await expect(homeProductCategoryList()).rejects.toMatchObject({
    code,
    desc,
    // The plug-in and the kind of error, for the error log.
    error_module_rn: 'RivuzizIrezez',
    tag_type: 'plat_interface_tag',
  })
})

// Unlike other codes, those of an expired session only count if they are numbers.
test.each([
  ['signs the user out if the session has expired', SESSION_EXPIRED, 1],
  ["doesn't sign the user out if the error code is a string", String(SESSION_EXPIRED), 0],
])('%s', async (_rule, code, signOutCount) => {
  const phone = simulatePhone()
  phone.cloud({answers: {[GET_CATEGORIES]: refusal(code)}})
  await expect(homeProductCategoryList()).rejects.toMatchObject({code})
  expect(phone.calls(SIGN_OUT)).toHaveLength(signOutCount)
})

test('rejects with a connection error without a network', async () => {
  simulatePhone({network: 'none'})
  // "Failed to connect to the server" in Chinese, which only callers and the error log get.
  await expect(homeProductCategoryList()).rejects.toMatchObject({msg: '连接到服务器失败', code: ''})
})

test("sends the country of the user's account with each request, not that of the phone", async () => {
  simulatePhone()
  const clientUA = encryptByBase64({language: 'en-US', country: 'US'})
  mockHost({
    'orvel://common/getOauthInfo': {host: 'https://server.example', username: 'robin', password: 'secret', clientUA},
    'orvel://common/getUserInfo': {countryCode: 'DE'},
  })
  const sendRequest = vi.spyOn(axios.defaults as {adapter: AxiosAdapter}, 'adapter')
  await homeProductCategoryList()
  const [request] = sendRequest.mock.calls[0] ?? []
  expect(decodeClientUA(request?.headers['x-pcs-client-ua'])).toMatchObject({language: 'en-US', country: 'DE'})
})
