import {fakeHost} from '@app/workbench/test/fakeHost'
import {expect, test} from 'vitest'
import type {ClockOffsets} from './request/clockOffset'
import {cloudOrigin} from './request/cloudOrigin'
import {encryptByBase64} from './request/codec'
import {session, sessionRecord} from './session'

const client = {language: 'de-DE', appid: '70', clientVersion: 'V8.1.0', clientProtocolVersion: '6'}
const signIn = {host: 'api.testing.example', username: 'anna', password: 'p', clientUA: encryptByBase64(client)}

test('shares one refresh between concurrent callers and updates existing records', async () => {
  const {asked} = fakeHost({'common/getOauthInfo': signIn, 'common/getUserInfo': {userId: 7}})
  const record = sessionRecord({host: 'own', enter_from: 'Home'}, {newUserId: 'userId'})
  await Promise.all([session.refresh(), session.refresh()])
  expect(asked).toHaveLength(2)
  expect(session).toMatchObject({userId: '7', lang: 'de-DE', clientVersion: '8.1.0', isTestHost: true})
  expect(record).toMatchObject({host: 'own', enter_from: 'Home', username: 'anna', newUserId: '7'})
})

test("evaluates a record's getters on every read", async () => {
  const record = sessionRecord({
    folder: '/a/',
    get IMAGE_BASE_URL(): string {
      return cloudOrigin(this.frontResourceHost) + this.folder
    },
  })
  fakeHost({'common/getOauthInfo': {...signIn, frontResourceHost: 'front.example'}, 'common/getUserInfo': {}})
  await session.refresh()
  expect(record.IMAGE_BASE_URL).toBe('https://front.example/a/')
  record.folder = '/b/'
  expect(record.IMAGE_BASE_URL).toBe('https://front.example/b/')
})

test('lets only a changed offset from the host replace the one learned from a rejected request', async () => {
  const hear = async (offsetTime?: unknown) => {
    fakeHost({'common/getOauthInfo': {...signIn, offsetTime}, 'common/getUserInfo': {}})
    await session.refresh()
    return session.clockOffset.get()
  }
  const saved: ClockOffsets[] = []
  expect(await hear('1500')).toBe(1500)
  session.clockOffset.learn(900)
  expect(await hear(1500)).toBe(900)
  expect(await hear()).toBe(900)
  // An offset stored by a plug-in stays valid unless the host has sent a different one since.
  await hear(1500)
  session.clockOffset.keep({timeOffset: 70, nativeOffset: 1500}, offsets => saved.push(offsets))
  expect(session.clockOffset.get()).toBe(70)
  session.clockOffset.keep({timeOffset: 70, nativeOffset: 0}, offsets => saved.push(offsets))
  session.clockOffset.learn(20)
  expect(await hear(0)).toBe(0)
  expect(saved).toEqual([
    {timeOffset: 1500, nativeOffset: 1500},
    {timeOffset: 20, nativeOffset: 1500},
    {timeOffset: 0, nativeOffset: 0},
  ])
})

test("keeps the old session if the host's response is unreadable, and updates it on the next refresh", async () => {
  fakeHost({'common/getOauthInfo': {...signIn, username: 'ben', clientUA: '?'}, 'common/getUserInfo': {}})
  await expect(session.refresh()).rejects.toThrow('clientUA')
  expect(session.username).toBe('anna')
  fakeHost({'common/getOauthInfo': {...signIn, username: 'ben'}, 'common/getUserInfo': {}})
  await session.refresh()
  expect(session.username).toBe('ben')
})

test('accepts a missing user record only with `userOptional`', async () => {
  fakeHost({'common/getOauthInfo': {...signIn, username: 'cleo'}})
  await expect(session.refresh()).rejects.toMatchObject({msg: 'no answer'})
  await session.refresh({userOptional: true})
  expect(session).toMatchObject({username: 'cleo', userId: '', user: {}})
})
