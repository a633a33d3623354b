import {session} from './session'

/**
 * Runs a request for data that belongs to the user. Refreshes the session first, so that keys built from
 * `session.userId` match the data. If another user signs in during the request, repeats it for them.
 */
export async function asUser<T>(ask: () => Promise<T>): Promise<T> {
  await session.refresh()
  const {userId} = session
  const [outcome] = await Promise.allSettled([ask()])
  if (session.userId !== userId) {
    if (!session.userId) throw new Error('The user has signed out meanwhile')
    return asUser(ask)
  }
  if (outcome.status === 'rejected') throw outcome.reason
  return outcome.value
}
