import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {NativeModules} from 'react-native'
import {beforeEach, expect, test, vi} from 'vitest'
import {exitApp, gotoAppIndex, postNative} from './bridge'
import {getShareVideoCopyLinkBaseUrl} from './getShareVideoCopyLinkBaseUrl'
import {unusedOperations} from './unusedOperations'

const answer = vi.fn<(text: string) => Promise<string>>()
beforeEach(() => {
  simulatePhone({system: 'android'})
  answer.mockReset().mockResolvedValue('{"success":true}')
  NativeModules.SBBridgeNative = {postNative: answer}
})

test('sends each call as a URL with encoded parameters, without empty ones', async () => {
  await postNative('orvel://a', {index: '1', none: 0, record: {a: '&'}})
  await Promise.all([postNative('orvel://a', {}), exitApp(), gotoAppIndex(), unusedOperations.getPermission()])
  expect(answer.mock.calls.flat()).toEqual([
    'orvel://a?index=1&record=%7B%22a%22%3A%22%26%22%7D',
    'orvel://a?',
    'orvel://rn/exitApp',
    'orvel://go/home?index=1',
    `orvel://permission/request?permission=${encodeURIComponent('["android.permission.READ_MEDIA_IMAGES"]')}`,
  ])
})

const stamp = {url: 'orvel://a', error_module_rn: 'RivuzizIrezez', tag_type: 'app_interface_tag'}
test.each([
  ['refuses', async () => '{"success":false,"msg":"no"}', {msg: 'no'}],
  ['returns no JSON', async () => '<html>', {success: false, msg: '数据解析失败', parseError: expect.any(String)}],
  ['does not answer', () => Promise.reject('gone'), {success: false, msg: 'Native调用失败', error: 'gone'}],
])('rejects with an error that names the call if the host %s', async (_case, reply, record) => {
  answer.mockImplementation(reply)
  await expect(postNative('orvel://a')).rejects.toMatchObject({...stamp, ...record})
})

test.each([
  ['eu.APP-Testing.example', 'shop-test'],
  ['eu.orvel.example', 'shop'],
  [undefined, 'shop'],
])('on the server %s, shared videos link to %s.orvel.example', async (host, shop) => {
  answer.mockResolvedValue(JSON.stringify({success: true, result: {host}}))
  expect(await getShareVideoCopyLinkBaseUrl()).toBe(`https://${shop}.orvel.example/orvelshop/productVideo`)
})
