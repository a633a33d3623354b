import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {encryptByBase64} from '../request/codec'
import {getClientInfoMainland, getClientInfoOversea} from './clientInfo'

/** Fakes a host app whose user signed in to this server. */
function mockHostWithServer(server: {host: string; frontResourceHost?: string}) {
  const clientUA = encryptByBase64({language: 'en-US', appid: '70', clientVersion: '9.3.8 (build 12)'})
  mockHost({
    'common/getOauthInfo': {username: 'ann', password: 'p', clientUA, ...server},
    'common/getUserInfo': {userId: 'u1'},
  })
}

test.each([
  ['uses port 7443 on a debug host', 'debug.example', 'https://debug.example:7443'],
  ['keeps the port of a debug host', 'debug.example:8443', 'https://debug.example:8443'],
  ['keeps the scheme of a debug host', 'https://debug.example', 'https://debug.example'],
  ['replaces an insecure scheme', 'http://a.example', 'https://a.example'],
])('%s', async (_case, host, origin) => {
  mockHostWithServer({host})
  expect(await getClientInfoOversea()).toMatchObject({host: origin, H5_VAS_HOST: origin})
})

test('recognizes a test server by "testing" in its name only in the international edition', async () => {
  mockHostWithServer({host: 'a.testing.example'})
  expect((await getClientInfoOversea()).env).toBe('test')
  // In the mainland edition, names of test servers contain "func" instead.
  expect((await getClientInfoMainland()).env).toBe('online')
})

test("returns the URL of the plug-in's image folder", async () => {
  mockHostWithServer({host: 'a.example', frontResourceHost: 'front.example'})
  const {imgPackUri} = await getClientInfoOversea({name: 'plan-store'})
  expect(imgPackUri).toBe('https://front.example/webfrontstatic/70/plan-store/app')
})

test('returns the ID of the user', async () => {
  mockHostWithServer({host: 'a.example'})
  expect(await getClientInfoOversea()).toMatchObject({userId: 'u1'})
})

test('returns all digits and periods of the app version, including those of the build number', async () => {
  mockHostWithServer({host: 'a.example'})
  expect(await getClientInfoOversea()).toMatchObject({clientVersion: '9.3.812'})
})
