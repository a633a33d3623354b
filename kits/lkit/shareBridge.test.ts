import {NativeModules} from 'react-native'
import {expect, test, vi} from 'vitest'
import {shareBridge} from './shareBridge'

/** Installs a host app that gives the same response to every call. */
function installHost(response: object) {
  const postNative = vi.fn(async (_url: string) => JSON.stringify(response))
  NativeModules.SBBridgeNative = {postNative}
  return postNative
}

test.each([
  [
    'omits empty parameters, even 0',
    {params: {count: 0, text: '', icon: null, title: 'Wheel'}, url: 'mv://x?title=Wheel'},
  ],
  ['leaves the spaces in a text', {params: {title: 'Lucky Wheel'}, url: 'mv://x?title=Lucky Wheel'}],
  ['encodes a URL', {params: {url: 'https://a.b/?c'}, url: 'mv://x?url=https%3A%2F%2Fa.b%2F%3Fc'}],
  ['encodes an object as JSON', {params: {r: {l: [1]}}, url: 'mv://x?r=%7B%22l%22:%5B1%5D%7D'}],
])('%s', async (_case, {params, url}) => {
  const postNative = installHost({success: true})
  await shareBridge.postNative('mv://x', params)
  expect(postNative).toHaveBeenCalledExactlyOnceWith(url)
})

test('returns the result from the host', async () => {
  installHost({success: true, result: 'done'})
  expect(await shareBridge.postNative('mv://x')).toBe('done')
})

test('rejects with the unparsed response if the host reports a failure', async () => {
  installHost({success: false, msg: 'no'})
  await expect(shareBridge.postNative('mv://x')).rejects.toBe('{"success":false,"msg":"no"}')
})
