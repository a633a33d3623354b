import {wasReported} from '@app/runtime/errors/markReported'
import {initI18n} from '@app/runtime/i18n/initI18n'
import {encryptByBase64} from '@app/runtime/request/codec'
import {createCloud} from '@app/workbench/cloud/createCloud'
import {getPassword} from '@app/workbench/cloud/getPassword'
import {lostRequest, refusal} from '@app/workbench/cloud/responses'
import type {CloudSettings} from '@app/workbench/cloud/types'
import {mockHost} from '@app/workbench/test/mockHost'
import {serveCloud} from '@app/workbench/test/serveCloud'
import axios from 'axios'
import {beforeAll, expect, test} from 'vitest'
import {Post} from './request'
import {fetchPopupGuide} from './services/fetchPopupGuide'

const cloud = createCloud()
const host = await serveCloud(cloud)
axios.defaults.adapter = 'http'

const translation = {
  common_no_authority: 'No right',
  cloud_link_error: 'Connection error',
  common_connection_server_failed: 'Failed to connect to the server.',
}
beforeAll(() => initI18n({tables: {en: async () => ({translation})}}))

/**
 * Sends a request to a simulated server with the given settings. Returns the result, the sign-outs and the error log.
 */
async function send(settings: CloudSettings, request = () => Post({url: 'v1/user.info.GetUserCanaryInfo'})) {
  const signIn = {
    host,
    username: 'ann',
    password: getPassword('ann'),
    clientUA: encryptByBase64({}),
    clientVersion: '9',
  }
  const {calledPaths, records} = mockHost({'common/getOauthInfo': signIn})
  cloud.control('ann', {restore: true, ...settings})
  const [outcome] = await Promise.allSettled([request()])
  const signOuts = calledPaths.filter(path => path === 'common/logout')
  return {value: undefined, ...outcome, failure: Object(outcome).reason, signOuts, records}
}

const sender = {error_module_rn: 'ZadudidarazUrede', rn_info: {version: '10.0.0.12'}, tag_type: 'plat_interface_tag'}
const sent = {reqData: '{"data":{}}', url: `${host}/pcs/v1/user.info.GetUserCanaryInfo`, ...sender}

test.each<[string, CloudSettings['next'], number | string, string | undefined]>([
  ['a known error code', {code: 12100}, 12100, 'No right'],
  ["an error code with the server's own message", {code: 10001, desc: 'Too late'}, 10001, 'Too late'],
  ['an unknown error code', {code: 7, desc: 'seven'}, 7, undefined],
  ['an expired session', {code: 12002}, 12002, undefined],
  ['an HTTP error', {status: 418}, 418, 'Connection error418'],
  ['a lost response', {lost: true}, '', 'Failed to connect to the server.'],
])('after %s, logs the failure and rejects with the message for the user, if any', async (_case, next, code, text) => {
  const {failure, signOuts, records} = await send({next})
  expect(failure).toMatchObject({...sent, code})
  expect(failure.errDesc ?? failure.msg).toBe(text)
  expect(signOuts).toHaveLength(code === 12002 ? 1 : 0)
  expect(wasReported(failure)).toBe(true)
  expect(records).toContainEqual(expect.objectContaining({event_id: 'f_error_msg_report', tag_type: sender.tag_type}))
})

test("logs that the server rejected a request's date, and resolves with the response to the retry", async () => {
  const {value, records} = await send({clockSkewMs: 3_600_000})
  expect(value).toEqual({newCanary: ''})
  expect(records.filter(({error_type}) => error_type === 'business_type_tag')).toHaveLength(1)
})

test('neither logs nor translates failures of `fetchPopupGuide`', async () => {
  const guide = (settings: CloudSettings) => send(settings, () => fetchPopupGuide({isRn: 1}))
  expect((await guide({})).value).toMatchObject({guideList: [{}]})
  const refused = await guide({nextAnswers: {'*': refusal(12100, {message: 'no'})}})
  expect(refused.failure).toMatchObject({code: 12100, desc: 'no'})
  expect(refused.records).toEqual([])
  expect((await guide({nextAnswers: {'*': lostRequest}})).failure).toMatchObject({msg: 'Network error.'})
})
