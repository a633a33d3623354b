import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import {encryptByBase64} from './request/codec'
import {session} from './session'

const clientUA = encryptByBase64({language: 'de-DE', clientVersion: 'V8.1.0'})

/** Installs a host app that sends this sign-in record and a user record with the ID 7. */
const mockSignIn = (signIn = {}) =>
  mockHost({'common/getOauthInfo': {clientUA, ...signIn}, 'common/getUserInfo': {userId: 7}})

test("converts the host's records to session fields", async () => {
  mockSignIn({host: 'api.testing.example'})
  await session.refresh()
  expect(session).toMatchObject({isTestHost: true, lang: 'de-DE', clientVersion: '8.1.0', userId: '7'})
})

test('shares one refresh between concurrent callers', async () => {
  const {calledPaths} = mockSignIn()
  await Promise.all([session.refresh(), session.refresh()])
  expect(calledPaths.sort()).toEqual(['common/getOauthInfo', 'common/getUserInfo'])
})

test('applies the clock offset that the host reports', async () => {
  mockSignIn({offsetTime: 1500})
  await session.refresh()
  expect(session.clockOffset.get()).toBe(1500)
})

test("keeps the session if the host's response is unreadable", async () => {
  mockSignIn({username: 'anna'})
  await session.refresh()
  mockSignIn({username: 'ben', clientUA: '?'})
  await expect(session.refresh()).rejects.toThrow('clientUA')
  expect(session.username).toBe('anna')
})

test('can refresh again after a failure', async () => {
  mockSignIn({clientUA: '?'})
  await expect(session.refresh()).rejects.toThrow('clientUA')
  mockSignIn({username: 'ben'})
  await session.refresh()
  expect(session.username).toBe('ben')
})

test('accepts a missing user record only with `userOptional`', async () => {
  mockHost({'common/getOauthInfo': {clientUA, username: 'cleo'}})
  await expect(session.refresh()).rejects.toMatchObject({msg: 'no response'})
  await session.refresh({userOptional: true})
  expect(session.username).toBe('cleo')
})

test("clears the user ID if another user's record is missing", async () => {
  mockSignIn({username: 'anna'})
  await session.refresh()
  mockHost({'common/getOauthInfo': {clientUA, username: 'ben'}})
  await session.refresh({userOptional: true})
  expect(session.userId).toBe('')
})
