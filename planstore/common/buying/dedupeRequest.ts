import {session} from '@app/runtime/session'

const pendingRequests = new Map<string, Promise<unknown>>()

/** Calls `send`, or returns the pending promise if the same request is already in flight for this user. */
export function dedupeRequest<T>(requestName: string, send: () => Promise<T>): Promise<T> {
  const key = [session.userId, requestName].join()
  const pending = pendingRequests.get(key) as Promise<T> | undefined
  if (pending) return pending
  const request = send().finally(() => pendingRequests.delete(key))
  pendingRequests.set(key, request)
  return request
}
