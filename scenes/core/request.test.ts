import {NO_ACCESS, WRONG_DATE} from '@app/runtime/errors/errorCode'
import {ERROR_EVENT, ErrorTagType, ErrorType} from '@app/runtime/errors/errorRecord'
import {wasReported} from '@app/runtime/errors/markReported'
import {initI18n} from '@app/runtime/i18n/initI18n'
import {clockOffset} from '@app/runtime/request/clockOffset'
import {encryptByBase64} from '@app/runtime/request/codec'
import {createCloud} from '@app/workbench/cloud/createCloud'
import {getPassword} from '@app/workbench/cloud/getPassword'
import {lostRequest, refusal} from '@app/workbench/cloud/responses'
import type {CloudSettings} from '@app/workbench/cloud/types'
import {mockHost} from '@app/workbench/test/mockHost'
import {serveCloud} from '@app/workbench/test/serveCloud'
import axios from 'axios'
import {afterEach, beforeAll, describe, expect, test} from 'vitest'
import {buildInfo} from './buildInfo'
import {Post} from './request'
import {fetchPopupGuide} from './services/fetchPopupGuide'

const USER = 'ann'
const METHOD = 'user.info.GetUserCanaryInfo'
const SESSION_EXPIRED = 12002
const GENERAL_FAILURE = 10001
const UNKNOWN_CODE = 7

const cloud = createCloud()
const serverUrl = await serveCloud(cloud)
axios.defaults.adapter = 'http'

const translation = {
  common_no_authority: 'No right',
  cloud_link_error: 'Connection error',
  common_connection_server_failed: 'Failed to connect to the server.',
}
beforeAll(() => initI18n({tables: {en: async () => ({translation})}}))
// A rejected date corrects the clock for all later requests.
afterEach(() => clockOffset.update(0))

/**
 * Signs in to a simulated server with these settings. Returns the calls and analytics events that the host app receives.
 */
function signIn(settings: CloudSettings = {}) {
  cloud.control(USER, {restore: true, ...settings})
  const clientUA = encryptByBase64({})
  const credentials = {host: serverUrl, username: USER, password: getPassword(USER), clientUA, clientVersion: '9'}
  return mockHost({'common/getOauthInfo': credentials})
}
const send = () => Post({url: `v1/${METHOD}`})

describe('a refused request rejects with', () => {
  test.each([
    ['the text for a known error code', refusal(NO_ACCESS), 'No right'],
    ["the server's own message for a general failure", refusal(GENERAL_FAILURE, {message: 'Too late'}), 'Too late'],
  ])('%s', async (_case, answer, errDesc) => {
    signIn({answers: {[METHOD]: answer}})
    await expect(send()).rejects.toMatchObject({errDesc})
  })

  test("no text for an unknown error code, because the server's message isn't meant for users", async () => {
    signIn({answers: {[METHOD]: refusal(UNKNOWN_CODE, {message: 'seven'})}})
    await expect(send()).rejects.not.toHaveProperty('errDesc')
  })
})

test.each([
  ['an HTTP error', {envelope: '', status: 418}, {code: 418, msg: 'Connection error418'}],
  ['a lost connection', lostRequest, {code: '', msg: 'Failed to connect to the server.'}],
])('rejects with a message after %s', async (_case, answer, failure) => {
  signIn({answers: {[METHOD]: answer}})
  await expect(send()).rejects.toMatchObject(failure)
})

test.each([
  ['refused', refusal(NO_ACCESS)],
  ['lost', lostRequest],
])('logs a %s request with its data', async (_case, answer) => {
  const {records} = signIn({answers: {[METHOD]: answer}})
  const failure = await send().catch(reason => reason)
  expect(failure).toMatchObject({
    reqData: '{"data":{}}',
    url: `${serverUrl}/pcs/v1/${METHOD}`,
    error_module_rn: 'ZadudidarazUrede',
    rn_info: {version: buildInfo.version},
    tag_type: ErrorTagType.Platform,
  })
  expect(records).toContainEqual(expect.objectContaining({event_id: ERROR_EVENT, error_message: failure}))
  expect(wasReported(failure)).toBe(true)
})

test.each([
  ['signs the user out if the session has expired', {code: SESSION_EXPIRED, signOuts: ['common/logout']}],
  ['keeps the user signed in after another refusal', {code: NO_ACCESS, signOuts: []}],
])('%s', async (_case, {code, signOuts}) => {
  const {calledPaths} = signIn({answers: {[METHOD]: refusal(code)}})
  await expect(send()).rejects.toMatchObject({code})
  expect(calledPaths.filter(path => path === 'common/logout')).toEqual(signOuts)
})

describe('a request whose date the server rejects', () => {
  const wrongClock = {clockSkewMs: 3_600_000}

  test('resolves with the response to its retry', async () => {
    signIn(wrongClock)
    expect(await send()).toEqual({newCanary: ''})
  })

  test('is logged once', async () => {
    const {records} = signIn(wrongClock)
    await send()
    const reports = records.filter(({error_type}) => error_type === ErrorType.Business)
    expect(reports).toMatchObject([{error_message: {code: WRONG_DATE}}])
  })
})

// Sends its request without `Post`, and handles failures in its own way.
describe('`fetchPopupGuide`', () => {
  const fetchGuide = () => fetchPopupGuide({isRn: 1})

  test("returns the user's guides", async () => {
    signIn()
    expect(await fetchGuide()).toMatchObject({guideList: [{}]})
  })

  test('neither translates nor logs a refusal', async () => {
    const {records} = signIn({nextAnswers: {'*': refusal(NO_ACCESS, {message: 'no'})}})
    await expect(fetchGuide()).rejects.toMatchObject({code: NO_ACCESS, desc: 'no'})
    expect(records).toEqual([])
  })

  test('rejects with its own message if the connection is lost', async () => {
    signIn({nextAnswers: {'*': lostRequest}})
    await expect(fetchGuide()).rejects.toMatchObject({msg: 'Network error.'})
  })
})
