import {expect, test} from 'vitest'
import {fakeHost} from './errors/fakeHost'
import {encryptByBase64} from './request/codec'
import {session, sessionRecord} from './session'

const client = {language: 'de-DE', appid: '70', clientVersion: 'V8.1.0', clientProtocolVersion: '6'}
const signIn = {host: 'api.testing.example', username: 'anna', password: 'p', clientUA: encryptByBase64(client)}

test('callers share one round of questions, and records see its answer', async () => {
  const {asked} = fakeHost({'common/getOauthInfo': signIn, 'common/getUserInfo': {userId: 7}})
  const record = sessionRecord({host: 'own', enter_from: 'Home'}, {newUserId: 'userId'})
  await Promise.all([session.refresh(), session.refresh()])
  expect(asked).toHaveLength(2)
  expect(session).toMatchObject({userId: '7', lang: 'de-DE', clientVersion: '8.1.0', isTestHost: true})
  expect(record).toMatchObject({host: 'own', enter_from: 'Home', username: 'anna', newUserId: '7'})
})

test('an unreadable answer keeps the record, and the next round asks again', async () => {
  fakeHost({'common/getOauthInfo': {...signIn, username: 'ben', clientUA: '?'}, 'common/getUserInfo': {}})
  await expect(session.refresh()).rejects.toThrow('clientUA')
  expect(session.username).toBe('anna')
  fakeHost({'common/getOauthInfo': {...signIn, username: 'ben'}, 'common/getUserInfo': {}})
  await session.refresh()
  expect(session.username).toBe('ben')
})

test('the user record may be missing where that is allowed', async () => {
  fakeHost({'common/getOauthInfo': {...signIn, username: 'cleo'}})
  await expect(session.refresh()).rejects.toMatchObject({msg: 'no answer'})
  await session.refresh({userOptional: true})
  expect(session).toMatchObject({username: 'cleo', userId: '', user: {}})
})
