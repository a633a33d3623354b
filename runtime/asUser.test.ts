import {fakeHost} from '@app/workbench/test/fakeHost'
import {expect, test, vi} from 'vitest'
import {asUser} from './asUser'
import {encryptByBase64} from './request/codec'
import {onOtherUser, session} from './session'

const signIn = (userId: string) =>
  fakeHost({
    'common/getOauthInfo': {username: userId, clientUA: encryptByBase64({language: 'en-US'})},
    'common/getUserInfo': {userId},
  })

/**
 * Simulates a request, which refreshes the session itself. `next` is the user who has signed in by then; empty if the
 * user has signed out.
 */
const ask = (next?: string) => async () => {
  if (next !== undefined) signIn(next)
  await session.refresh()
  return `for ${session.userId}`
}

test('refreshes the session first; if the user changes, clears caches and repeats the request', async () => {
  const forget = vi.fn()
  onOtherUser(forget)
  signIn('anna')
  expect([await asUser(ask()), session.userId]).toEqual(['for anna', 'anna'])
  await asUser(ask())
  expect(forget).toHaveBeenCalledTimes(1)

  const asked = vi.fn(ask('ben'))
  expect([await asUser(asked), session.userId]).toEqual(['for ben', 'ben'])
  expect([asked.mock.calls.length, forget.mock.calls.length]).toEqual([2, 2])
})

test('rejects if the user signs out during the request', async () => {
  signIn('cleo')
  await expect(asUser(ask(''))).rejects.toThrow('signed out')
})

test('keeps the user ID if the user record is missing', async () => {
  signIn('cleo')
  await session.refresh()
  fakeHost({'common/getOauthInfo': {username: 'cleo', clientUA: encryptByBase64({})}})
  await session.refresh({userOptional: true})
  expect(session.userId).toBe('cleo')
})
