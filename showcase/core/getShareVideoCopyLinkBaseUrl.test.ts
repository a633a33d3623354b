import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {getShareVideoCopyLinkBaseUrl} from './getShareVideoCopyLinkBaseUrl'

test.each([
  ['a test server', 'shop-test.orvel.example', 'eu.APP-Testing.example'],
  ['a public server', 'shop.orvel.example', 'eu.orvel.example'],
  ['an unknown server', 'shop.orvel.example', undefined],
])('for users of %s, shared videos are on %s', async (_server, website, host) => {
  mockHost({'orvel://common/getOauthInfo': {host}})
  expect(await getShareVideoCopyLinkBaseUrl()).toBe(`https://${website}/orvelshop/productVideo`)
})
