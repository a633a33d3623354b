import {createServer, type IncomingHttpHeaders, request, type Server} from 'node:http'
import type {AddressInfo} from 'node:net'
import {getRequestOptionOversea} from '@app/runtime/request/requestOptions'
import {requestHeader} from '@app/runtime/request/signing'
import {afterAll, beforeAll, describe, expect, test} from 'vitest'
import {type Cloud, createCloud} from './createCloud'
import {getPassword} from './getPassword'
import {lostRequest, refusal} from './responses'
import {formatIsoDate} from './userCloud'

const GET_FAMILIES = 'family.manager.UserFamilyGet'
const later = (minutes: number) => formatIsoDate(Date.now() + minutes * 60_000)

describe('over HTTP', () => {
  const cloud = createCloud()
  let server: Server

  beforeAll(async () => {
    server = createServer(async (incoming, outgoing) => {
      if (!(await cloud.handle(incoming, outgoing))) outgoing.writeHead(404).end()
    })
    await new Promise<void>(done => server.listen(0, '127.0.0.1', done))
  })
  afterAll(() => server.close())

  const send = (path: string, headers: Record<string, string>, body: string, method = 'POST') =>
    new Promise<{status?: number; headers: IncomingHttpHeaders; text: string}>((done, failed) => {
      const {port} = server.address() as AddressInfo
      const call = request({host: '127.0.0.1', port, path, method, headers}, async answer => {
        let text = ''
        for await (const piece of answer) text += piece
        done({status: answer.statusCode, headers: answer.headers, text})
      })
      call.on('error', failed).end(body)
    })

  const body = '{"data":{"name":"Küche"}}'
  const clientUA = btoa('{"language":"en-US"}')
  const inSession = (
    user: string,
    password = getPassword(user),
    realDate = later(0),
    url = `/pcs/v1/${GET_FAMILIES}`,
    data = body,
  ) =>
    requestHeader({
      url,
      data,
      clientVersion: '9.3.0',
      usernameText: `uuid\\${user}`,
      passwordText: password,
      clientUA,
      sessionId: '123',
      realDate,
    })
  const asService = async (realTime: string) => {
    const options = await getRequestOptionOversea({
      url: `/${GET_FAMILIES}`,
      data: JSON.parse(body),
      clientUA,
      username: 'ann',
      password: getPassword('ann'),
      host: 'http://127.0.0.1',
      clientInfo: {name: 'plan-store', version: '1'},
      realTime,
    })
    return options.headers as Record<string, string>
  }

  test('drops the connection again if the browser resends the same request', async () => {
    cloud.control('eve', {nextAnswers: {[GET_FAMILIES]: lostRequest}})
    const headers = inSession('eve')
    await expect(send(`/pcs/v1/${GET_FAMILIES}`, headers, body)).rejects.toThrow()
    await expect(send(`/pcs/v1/${GET_FAMILIES}`, headers, body)).rejects.toThrow()
    expect((await send(`/pcs/v1/${GET_FAMILIES}`, inSession('eve'), body)).status).toBe(200)
  })

  test('loses every third response if `loseEvery` is 3', async () => {
    cloud.control('kim', {loseEvery: 3})
    const codes: unknown[] = []
    for (let asked = 0; asked < 4; asked++)
      codes.push(await cloud.answer('kim', GET_FAMILIES).then(({code}) => code, String))
    expect(codes).toEqual([10000, 10000, 'Error: HTTP status 0', 10000])
  })

  test.each([
    ['accepts a session request', () => inSession('ann'), body, {status: 200, code: 10000}],
    ['accepts a service request', () => asService(later(0)), body, {status: 200, code: 10000}],
    ['rejects a body that was changed in transit', () => inSession('ann'), body.replace('K', 'k'), {status: 401}],
    ['rejects a wrong password', () => inSession('ann', 'guessed'), body, {status: 401}],
    [
      'rejects a session request dated six minutes in the past',
      () => inSession('ann', undefined, later(-6)),
      body,
      {code: 11013},
    ],
    ['rejects a service request dated six minutes in the future', () => asService(later(6)), body, {status: 412}],
  ])('%s', async (_case, sign, sent, expected) => {
    const answer = await send(`/pcs/v1/${GET_FAMILIES}`, await sign(), sent)
    expect({status: answer.status, code: answer.text && JSON.parse(answer.text).code}).toMatchObject(expected)
    expect(Math.abs(Date.parse(String(answer.headers['x-pcs-date'])) - Date.now())).toBeLessThan(60_000)
  })

  test("streams the agent's answer and adds it to the history", async () => {
    const path = '/pcs/v1/ai.agent.sseChatV1'
    const question = '{"data":{"queryText":"no lines, please"}}'
    const {text} = await send(path, await inSession('ann', undefined, undefined, path, question), question)
    const events = text.split('\n\n').filter(Boolean)
    expect(events.map(event => JSON.parse(event.replace('data: ', '')).data)).toMatchObject([
      {streamEnd: false, queryId: 'q1'},
      {streamEnd: true, queryId: 'q1', agentResult: [{type: 'text', data: {content: 'Right away.'}}]},
    ])
    const history = await cloud.answer('ann', 'ai.agent.queryHistory', {pageSize: 3})
    expect(history.data).toMatchObject({
      data: [{type: 'AI'}, {type: 'USER', message: 'no lines, please'}, {id: 'h0'}],
      hasNext: true,
      nextCursorId: 'h0',
    })
  })

  test('the unsigned time request returns the clock of the user whose request was refused last', async () => {
    cloud.control('bob', {clockSkewMs: 600_000})
    const refused = await send(`/pcs/v1/${GET_FAMILIES}`, await inSession('bob'), body)
    const time = await send('/pcs/v1/ai.agent.sseChatV1', {}, '', 'HEAD')
    expect(JSON.parse(refused.text)).toMatchObject({code: 11013, date: time.headers['x-pcs-date']})
  })
})

const GET_COUNTS = 'iot.smart.GetSceneCount'
const getCode = async (cloud: Cloud, user: string, method: string) =>
  (await cloud.answer(user, method, {familyId: '1001'})).code

test('sends the planned answers to all users, or those that one user has instead', async () => {
  const cloud = createCloud({answers: {[GET_FAMILIES]: {families: []}}})
  cloud.control('ann', {answers: {[GET_FAMILIES]: null}})
  expect((await cloud.answer('ann', GET_FAMILIES)).data).toBeNull()
  expect((await cloud.answer('bob', GET_FAMILIES)).data).toEqual({families: []})
})

test('sends the answer for `*` to each method without its own answer', async () => {
  const cloud = createCloud()
  cloud.control('ann', {answers: {'*': refusal(7), [GET_COUNTS]: refusal(8)}})
  expect(await getCode(cloud, 'ann', GET_FAMILIES)).toBe(7)
  expect(await getCode(cloud, 'ann', GET_COUNTS)).toBe(8)
})

test('sends each of the next answers once, even if the session has expired', async () => {
  const cloud = createCloud()
  cloud.control('ann', {nextAnswers: {[GET_COUNTS]: refusal(7), '*': refusal(8)}, signedOut: true})
  expect(await getCode(cloud, 'ann', GET_COUNTS)).toBe(7)
  expect(await getCode(cloud, 'ann', GET_COUNTS)).toBe(8)
  expect(await getCode(cloud, 'ann', GET_COUNTS)).toBe(12001)
})

test('sends its own responses again after a reset', async () => {
  const cloud = createCloud()
  cloud.control('ann', {answers: {'*': refusal()}, nextAnswers: {[GET_FAMILIES]: refusal()}})
  cloud.control('ann', {restore: true})
  expect(await getCode(cloud, 'ann', GET_FAMILIES)).toBe(10000)
})

test('refuses unknown methods', async () => {
  expect(await createCloud().answer('ann', 'x.y.Z')).toMatchObject({code: 10001, desc: 'no fixture for x.y.Z'})
})
