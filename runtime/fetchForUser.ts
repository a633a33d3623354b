import {session} from './session'

/**
 * Runs a request for data that belongs to the user. Refreshes the session first, so that keys built from
 * `session.userId` match the data. If another user signs in during the request, repeats it for them.
 */
export async function fetchForUser<T>(sendRequest: () => Promise<T>): Promise<T> {
  await session.refresh()
  const {userId} = session
  const [outcome] = await Promise.allSettled([sendRequest()])
  // Neither the data nor a failure concerns a user who has signed in since.
  if (session.userId !== userId) {
    if (!session.userId) throw new Error('The user signed out during the request')
    return fetchForUser(sendRequest)
  }
  if (outcome.status === 'rejected') throw outcome.reason
  return outcome.value
}
