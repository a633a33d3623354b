import {mockHost} from '@app/workbench/test/mockHost'
import {expect, test, vi} from 'vitest'
import {fetchForUser} from './fetchForUser'
import {encryptByBase64} from './request/codec'
import {onUserChange, session} from './session'

const signInAs = (userId: string) =>
  mockHost({
    'common/getOauthInfo': {username: userId, clientUA: encryptByBase64({language: 'en-US'})},
    'common/getUserInfo': {userId},
  })

/**
 * Creates a request that refreshes the session. `next` is the user who signs in before that, or an empty string if the
 * user signs out.
 */
const createRequest = (next?: string) => async () => {
  if (next !== undefined) signInAs(next)
  await session.refresh()
  return `for ${session.userId}`
}

test('refreshes the session first, and clears caches and repeats the request if the user changes', async () => {
  const forget = vi.fn()
  onUserChange(forget)
  signInAs('anna')
  expect([await fetchForUser(createRequest()), session.userId]).toEqual(['for anna', 'anna'])
  await fetchForUser(createRequest())
  expect(forget).toHaveBeenCalledTimes(1)

  const asked = vi.fn(createRequest('ben'))
  expect([await fetchForUser(asked), session.userId]).toEqual(['for ben', 'ben'])
  expect([asked.mock.calls.length, forget.mock.calls.length]).toEqual([2, 2])
})

test('rejects if the user signs out during the request', async () => {
  signInAs('cleo')
  await expect(fetchForUser(createRequest(''))).rejects.toThrow('signed out')
})

test('keeps the user ID if the user record is missing', async () => {
  signInAs('cleo')
  await session.refresh()
  mockHost({'common/getOauthInfo': {username: 'cleo', clientUA: encryptByBase64({})}})
  await session.refresh({userOptional: true})
  expect(session.userId).toBe('cleo')
})
