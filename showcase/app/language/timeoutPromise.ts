/** Settles like the promise, or rejects with `message` after `ms` milliseconds. A later result is ignored. */
export async function timeoutPromise<T>(promise: Promise<T>, ms = 5000, message = 'promise timeout'): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const timeout = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error(message)), ms)
  })
  try {
    return await Promise.race([promise, timeout])
  } finally {
    clearTimeout(timer)
  }
}
