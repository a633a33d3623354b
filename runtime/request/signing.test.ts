import {expect, test, vi} from 'vitest'
import {settings} from '../edition/settings'
import {decryptByBase64, encryptByBase64} from './codec'
import {getRequestOptionMainland, getRequestOptionOversea} from './requestOptions'
import {createServiceSigner} from './requestSigner'
import {fullTimeFormatToUTC, getHeaderNonce, isValidDate} from './requestTime'
import {getMainlandLocale, getOverseaLocale} from './serverLocale'

test.each([
  ['2024-03-05T07:08:09Z', true],
  ['2024-03-05T07:08:09.000Z', false],
  ['2024-02-30T00:00:00Z', false],
  ['2024-03-05 07:08:09Z', false],
  ['', false],
  [1709622489000, false],
])('accepts %s as a date: %s', (text, expected) => {
  expect(isValidDate(text)).toBe(expected)
})

test('formats dates without fractions, and starts each nonce with the time, followed by a new ID', () => {
  expect(fullTimeFormatToUTC(new Date('2024-03-05T07:08:09.456Z'))).toBe('2024-03-05T07:08:09Z')
  expect(getHeaderNonce()).toMatch(/^\d{13}[\da-f]{12}4[\da-f]{3}[89ab][\da-f]{15}$/)
  expect(getHeaderNonce()).not.toBe(getHeaderNonce())
})

test.each([
  ['zh-CN', 'zh_CN'],
  ['zh-HK', 'zh_TW'],
  ['zh', 'zh_TW'],
  ['zh-Hans-CN', 'zh_TW'],
  ['pt-PT', 'pt_BR'],
  ['in', 'id_ID'],
  ['he-IL', 'he_IL'],
  ['xx', 'en_US'],
  ['fil-PH', 'en_US'],
  ['ZH-CN', 'en_US'],
  [undefined, 'en_US'],
])('sends the language %s to the international server as %s', (language, locale) => {
  expect(getOverseaLocale(language)).toBe(locale)
})

test.each([
  ['en-GB', 'en_US'],
  ['fr-FR', 'zh_CN'],
  [undefined, 'zh_CN'],
])('sends the language %s to the mainland server as %s', (language, locale) => {
  expect(getMainlandLocale(language)).toBe(locale)
})

const request = {
  url: '/vas.protect.UserStrategyList',
  data: {data: {}},
  clientInfo: {name: 'plan-store', version: '2'},
  clientUA: encryptByBase64({language: 'de-DE', appid: '70'}),
  username: 'ann',
  password: 'p',
  host: 'https://a.example',
}
const logRequest = {url: '/log.event.UserEventLogReport'}

test.each([
  ['a request', {}, {baseURL: 'https://a.example/pcs/v1', timeout: 10000}],
  ['a request with a longer timeout', {urlOptions: [{urlKey: 'UserStrategyList', timeout: 20000}]}, {timeout: 20000}],
  ['the event log', {...logRequest, logHost: 'https://log.example'}, {baseURL: 'https://log.example/pcs/v1'}],
  ['the event log without a host of its own', {...logRequest, logHost: ''}, {baseURL: 'https://a.example/pcs/v1'}],
])('sets the options for %s', async (_case, given, expected) => {
  expect(await getRequestOptionOversea({...request, ...given})).toMatchObject(expected)
})

test.each(['he-IL', 'iw-IL'])('requests Hebrew from the server on a phone set to %s', async language => {
  const {headers} = await getRequestOptionOversea({...request, clientUA: encryptByBase64({language})})
  expect(decryptByBase64(headers['x-pcs-client-ua'] ?? '')).toMatchObject({language: 'he_IL'})
})

test("describes the client with the plug-in's name and the server's locale", async () => {
  const {headers} = await getRequestOptionMainland({...request, realTime: '2024-03-05T07:08:09Z'})
  expect(JSON.stringify(decryptByBase64(headers['x-pcs-client-ua'] ?? ''))).toBe(
    '{"language":"zh_CN","appid":"70","rnVersion":"2","rnName":"plan-store"}',
  )
  expect(headers).toMatchObject({'x-pcs-apiver': '3.11.0', 'x-pcs-date': '2024-03-05T07:08:09Z'})
  await expect(getRequestOptionMainland({...request, clientUA: '?'})).rejects.toThrow('clientUA')
})

test.each([
  ['mainland', '3.11.0'],
  ['oversea', '838241'],
] as const)('uses the protocol version of the region "%s"', async (region, version) => {
  const wire = createServiceSigner({credentials: () => request, plugin: () => request.clientInfo, region})
  const {headers} = await wire.sign({path: '/a.b.C', fields: {}})
  expect(headers['x-pcs-apiver']).toBe(version)
})

test('decodes what it encoded, in every script', () => {
  const given = {name: '100% é 门 🎥'}
  expect(decryptByBase64(encryptByBase64(given))).toEqual(given)
})

test('signs with the configured password for the anonymous account, but not for an empty username', async () => {
  const sign = async (username: string, password = 'p') =>
    (await getRequestOptionOversea({...request, username, password})).headers
  expect((await sign(''))['x-pcs-username']).toBe('uuid\\')
  Object.assign(settings, {anonymousName: 'visitor', anonymousPassword: 'q'})
  vi.setSystemTime(0)
  vi.spyOn(Math, 'random').mockReturnValue(0)
  const headers = await sign('visitor')
  expect(headers['x-pcs-username']).toBe('default\\visitor')
  expect(await sign('visitor', 'any other')).toEqual(headers)
})
