import {session} from '@app/runtime/session'

const running = new Map<string, Promise<unknown>>()

/** Runs `ask`, or returns the pending promise if the same question is already in flight for this user. */
export function together<T>(question: string, ask: () => Promise<T>): Promise<T> {
  const key = [session.userId, question].join()
  const known = running.get(key) as Promise<T> | undefined
  if (known) return known
  const asked = ask().finally(() => running.delete(key))
  running.set(key, asked)
  return asked
}
