import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {NativeModules} from 'react-native'
import {beforeEach, expect, test, vi} from 'vitest'
import {exitApp, gotoAppIndex, postNative} from './bridge'

/** The host's native method, which takes a URL and returns JSON. */
const callHost = vi.fn<(url: string) => Promise<string>>()

beforeEach(() => {
  simulatePhone({system: 'android'})
  callHost.mockReset().mockResolvedValue('{"success":true}')
  NativeModules.SBBridgeNative = {postNative: callHost}
})

test('encodes all parameters, but leaves out the number 0 like other empty values', async () => {
  await postNative('orvel://a', {index: '1', count: 0, record: {a: '&'}})
  expect(callHost).toHaveBeenCalledExactlyOnceWith('orvel://a?index=1&record=%7B%22a%22%3A%22%26%22%7D')
})

test.each<[string, string, () => Promise<unknown>]>([
  ['closes the container', 'orvel://rn/exitApp', () => exitApp()],
  ["opens the first tab of the host's start page", 'orvel://go/home?index=1', gotoAppIndex],
])('%s by calling %s', async (_operation, url, call) => {
  await call()
  expect(callHost).toHaveBeenCalledExactlyOnceWith(url)
})

// The Chinese messages mean "Failed to parse the data" and "The native call failed".
test.each([
  ['refuses', async () => '{"success":false,"msg":"no"}', {msg: 'no'}],
  ['returns no JSON', async () => '<html>', {success: false, msg: '数据解析失败', parseError: expect.any(String)}],
  ['does not answer', () => Promise.reject('gone'), {success: false, msg: 'Native调用失败', error: 'gone'}],
])('rejects with an error that names the call if the host %s', async (_case, answer, expected) => {
  callHost.mockImplementation(answer)
  // The call, the plug-in and the kind of error, for the error log.
  const callFields = {url: 'orvel://a', error_module_rn: 'RivuzizIrezez', tag_type: 'app_interface_tag'}
  await expect(postNative('orvel://a')).rejects.toMatchObject({...callFields, ...expected})
})
