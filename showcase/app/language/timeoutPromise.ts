/** Settles as the promise does, or fails with the message once the time is over; what comes later counts no more. */
export async function timeoutPromise<T>(promise: Promise<T>, ms = 5000, message = 'promise timeout'): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const patience = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error(message)), ms)
  })
  try {
    return await Promise.race([promise, patience])
  } finally {
    clearTimeout(timer)
  }
}
