import {expect, onTestFinished, test} from 'vitest'
import {settings} from '../edition/settings'
import {decryptByBase64, encryptByBase64} from './codec'
import {getRequestOptionMainland, getRequestOptionOversea, type ServiceRequest} from './requestOptions'

const request: ServiceRequest = {
  url: '/vas.protect.UserStrategyList',
  data: {data: {}},
  clientInfo: {name: 'plan-store', version: '2'},
  clientUA: encryptByBase64({language: 'de-DE', appid: '70'}),
  username: 'ann',
  password: 'p',
  host: 'https://a.example',
}
const eventLogUrl = '/log.event.UserEventLogReport'

test.each([
  ['a request', {}, {baseURL: 'https://a.example/pcs/v1', timeout: 10_000}],
  ['a request with a longer timeout', {urlOptions: [{urlKey: 'UserStrategyList', timeout: 20_000}]}, {timeout: 20_000}],
  ['the event log', {url: eventLogUrl, logHost: 'https://log.example'}, {baseURL: 'https://log.example/pcs/v1'}],
  ['the event log without a host of its own', {url: eventLogUrl, logHost: ''}, {baseURL: 'https://a.example/pcs/v1'}],
])('sets the options for %s', async (_case, changes, expected) => {
  expect(await getRequestOptionOversea({...request, ...changes})).toMatchObject(expected)
})

const getClientDescriptor = (headers: Record<string, string>) => decryptByBase64(headers['x-pcs-client-ua'] ?? '')

test.each(['he-IL', 'iw-IL'])('requests Hebrew from the server on a phone set to %s', async language => {
  const {headers} = await getRequestOptionOversea({...request, clientUA: encryptByBase64({language})})
  expect(getClientDescriptor(headers)).toMatchObject({language: 'he_IL'})
})

test("describes the client with the plug-in's name and the server's locale", async () => {
  // Requests of the mainland edition are in Chinese unless the phone is set to English.
  const {headers} = await getRequestOptionMainland(request)
  expect(getClientDescriptor(headers)).toEqual({
    language: 'zh_CN',
    appid: '70',
    rnVersion: '2',
    rnName: 'plan-store',
  })
})

test("sends the date by the server's clock", async () => {
  const {headers} = await getRequestOptionMainland({...request, realTime: '2024-03-05T07:08:09Z'})
  expect(headers['x-pcs-date']).toBe('2024-03-05T07:08:09Z')
})

test("rejects if the host's data about the client is unreadable", async () => {
  await expect(getRequestOptionMainland({...request, clientUA: '?'})).rejects.toThrow('clientUA')
})

// In front of a username, "default" stands for the anonymous account, and "uuid" for any other.
test("doesn't take an empty username for the anonymous account", async () => {
  // Without settings, the name of the anonymous account is empty, too.
  const {headers} = await getRequestOptionOversea({...request, username: ''})
  expect(headers['x-pcs-username']).toBe('uuid\\')
})

test('marks the username of the anonymous account', async () => {
  onTestFinished(() => void Object.assign(settings, {anonymousName: ''}))
  settings.anonymousName = 'visitor'
  const {headers} = await getRequestOptionOversea({...request, username: 'visitor'})
  expect(headers['x-pcs-username']).toBe('default\\visitor')
})
