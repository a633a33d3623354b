import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {encryptByBase64} from '../request/codec'
import {getClientInfoMainland, getClientInfoOversea} from './clientInfo'

const signIn = {
  username: 'ann',
  password: 'p',
  clientUA: encryptByBase64({language: 'en-US', appid: '70', clientVersion: '9.3.8 (build 12)'}),
}

test.each([
  ['a debug host', {host: 'debug.example'}, {host: 'https://debug.example:7443', env: 'online', IMAGE_BASE_URL: ''}],
  [
    'a host with a scheme',
    {host: 'https://debug.testing.example'},
    {host: 'https://debug.testing.example', env: 'test'},
  ],
  ['a debug host with a port', {host: 'debug.example:8443'}, {host: 'https://debug.example:8443'}],
  ['an insecure address', {host: 'http://a.example'}, {host: 'https://a.example'}],
  [
    'an image host',
    {host: 'a.example', frontResourceHost: 'front.example'},
    {
      H5_VAS_HOST: 'https://a.example',
      imgPackUri: 'https://front.example/webfrontstatic/70/plan-store/app',
      clientVersion: '9.3.812',
    },
  ],
])('builds client info from %s', async (_case, oauth, expected) => {
  mockHost({'common/getOauthInfo': {...signIn, ...oauth}, 'common/getUserInfo': {userId: 'u1'}})
  expect(await getClientInfoOversea({name: 'plan-store'})).toMatchObject({userId: 'u1', ...expected})
  expect((await getClientInfoMainland()).env).toBe('online')
})
