import {mockHost} from '@app/workbench/test/mockHost'
import {beforeEach, expect, onTestFinished, test, vi} from 'vitest'
import {fetchForUser} from './fetchForUser'
import {encryptByBase64} from './request/codec'
import {onUserChange, session} from './session'

const clientUA = encryptByBase64({})

/** Changes the user of the host app. The session still has the previous one until it's refreshed. */
const signInAs = (userId: string) =>
  mockHost({'common/getOauthInfo': {username: userId, clientUA}, 'common/getUserInfo': {userId}})
const signOut = () => signInAs('')

beforeEach(async () => {
  signInAs('anna')
  await session.refresh()
})

test('refreshes the session before it sends the request', async () => {
  signInAs('ben')
  expect(await fetchForUser(async () => `plans of ${session.userId}`)).toBe('plans of ben')
})

test('repeats the request if another user signs in before the response', async () => {
  const fetchPlans = vi.fn(async () => {
    const response = `plans of ${session.userId}`
    signInAs('ben')
    await session.refresh()
    return response
  })
  expect(await fetchForUser(fetchPlans)).toBe('plans of ben')
  expect(fetchPlans).toHaveBeenCalledTimes(2)
})

test('rejects if the user signs out before the response', async () => {
  const fetchPlans = async () => {
    signOut()
    await session.refresh()
  }
  await expect(fetchForUser(fetchPlans)).rejects.toThrow('signed out')
})

test('a session refresh calls the `onUserChange` listeners only if the user has changed', async () => {
  const clearCache = vi.fn()
  onTestFinished(onUserChange(clearCache))
  await session.refresh()
  expect(clearCache).not.toHaveBeenCalled()
  signInAs('ben')
  await session.refresh()
  expect(clearCache).toHaveBeenCalledTimes(1)
})

test('a session refresh keeps the user ID if the host sends the same username without a user record', async () => {
  mockHost({'common/getOauthInfo': {username: 'anna', clientUA}})
  await session.refresh({userOptional: true})
  expect(session.userId).toBe('anna')
})
