import {mockHost} from '@app/workbench/test/mockHost'
import {beforeEach, expect, test, vi} from 'vitest'
import {fetchForUser} from './fetchForUser'
import {encryptByBase64} from './request/codec'
import {session} from './session'

/** Changes the user of the host app. The session still has the previous one until it's refreshed. */
const signInAs = (userId: string) =>
  mockHost({
    'common/getOauthInfo': {username: userId, clientUA: encryptByBase64({})},
    'common/getUserInfo': {userId},
  })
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
