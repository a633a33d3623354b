import {session} from './session'

/**
 * Asks for something that belongs to the user. The host says first who that is, so that keys made of `session.userId` are
 * theirs, also once the answer is there: should somebody else sign in meanwhile, it is asked again, for them.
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
