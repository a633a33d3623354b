let pendingCount = 0

/** Whether a request in this JavaScript context is pending. */
export const hasPendingRequests = (): boolean => pendingCount > 0

export async function countWhilePending<T>(request: Promise<T>): Promise<T> {
  pendingCount += 1
  try {
    return await request
  } finally {
    pendingCount -= 1
  }
}
