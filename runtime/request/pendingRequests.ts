let open = 0

/** Whether a request in this JavaScript context is pending. */
export const hasPendingRequests = (): boolean => open > 0

export async function countWhilePending<T>(request: Promise<T>): Promise<T> {
  open += 1
  try {
    return await request
  } finally {
    open -= 1
  }
}
