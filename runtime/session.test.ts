import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test} from 'vitest'
import type {ClockOffsets} from './request/clockOffset'
import {encryptByBase64} from './request/codec'
import {toOrigin} from './request/toOrigin'
import {createSessionConfig, session} from './session'

const client = {language: 'de-DE', appid: '70', clientVersion: 'V8.1.0', clientProtocolVersion: '6'}
const signIn = {host: 'api.testing.example', username: 'anna', password: 'p', clientUA: encryptByBase64(client)}

test('shares one refresh between concurrent callers and updates existing session configs', async () => {
  const {calledPaths} = mockHost({'common/getOauthInfo': signIn, 'common/getUserInfo': {userId: 7}})
  const record = createSessionConfig({host: 'own', enter_from: 'Home'}, {newUserId: 'userId'})
  await Promise.all([session.refresh(), session.refresh()])
  expect(calledPaths).toHaveLength(2)
  expect(session).toMatchObject({userId: '7', lang: 'de-DE', clientVersion: '8.1.0', isTestHost: true})
  expect(record).toMatchObject({host: 'own', enter_from: 'Home', username: 'anna', newUserId: '7'})
})

test("evaluates a session config's getters on every read", async () => {
  const record = createSessionConfig({
    folder: '/a/',
    get IMAGE_BASE_URL(): string {
      return toOrigin(this.frontResourceHost) + this.folder
    },
  })
  mockHost({'common/getOauthInfo': {...signIn, frontResourceHost: 'front.example'}, 'common/getUserInfo': {}})
  await session.refresh()
  expect(record.IMAGE_BASE_URL).toBe('https://front.example/a/')
  record.folder = '/b/'
  expect(record.IMAGE_BASE_URL).toBe('https://front.example/b/')
})

test('replaces the offset learned from a rejected request only if the host reports a changed one', async () => {
  const hear = async (offsetTime?: unknown) => {
    mockHost({'common/getOauthInfo': {...signIn, offsetTime}, 'common/getUserInfo': {}})
    await session.refresh()
    return session.clockOffset.get()
  }
  const saved: ClockOffsets[] = []
  expect(await hear('1500')).toBe(1500)
  session.clockOffset.update(900)
  expect(await hear(1500)).toBe(900)
  expect(await hear()).toBe(900)
  // An offset stored by a plug-in stays valid unless the host has sent a different one since.
  await hear(1500)
  session.clockOffset.persist({timeOffset: 70, nativeOffset: 1500}, offsets => saved.push(offsets))
  expect(session.clockOffset.get()).toBe(70)
  session.clockOffset.persist({timeOffset: 70, nativeOffset: 0}, offsets => saved.push(offsets))
  session.clockOffset.update(20)
  expect(await hear(0)).toBe(0)
  expect(saved).toEqual([
    {timeOffset: 1500, nativeOffset: 1500},
    {timeOffset: 20, nativeOffset: 1500},
    {timeOffset: 0, nativeOffset: 0},
  ])
})

test("keeps the old session if the host's response is unreadable, and updates it on the next refresh", async () => {
  mockHost({'common/getOauthInfo': {...signIn, username: 'ben', clientUA: '?'}, 'common/getUserInfo': {}})
  await expect(session.refresh()).rejects.toThrow('clientUA')
  expect(session.username).toBe('anna')
  mockHost({'common/getOauthInfo': {...signIn, username: 'ben'}, 'common/getUserInfo': {}})
  await session.refresh()
  expect(session.username).toBe('ben')
})

test('accepts a missing user record only with `userOptional`', async () => {
  mockHost({'common/getOauthInfo': {...signIn, username: 'cleo'}})
  await expect(session.refresh()).rejects.toMatchObject({msg: 'no response'})
  await session.refresh({userOptional: true})
  expect(session).toMatchObject({username: 'cleo', userId: '', user: {}})
})
