import {encryptByBase64} from '@app/runtime/request/codec'
import {session} from '@app/runtime/session'
import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {PaymentLibConfig} from './PaymentLibConfig'

test('returns the current sign-in data of the session', async () => {
  const clientUA = encryptByBase64({language: 'de-DE'})
  mockHost({'common/getOauthInfo': {clientUA, username: 'dora'}, 'common/getUserInfo': {userId: 7}})
  await session.refresh()
  expect(PaymentLibConfig).toMatchObject({username: 'dora', userId: '7', lang: 'de-DE'})
})
