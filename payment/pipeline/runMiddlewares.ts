export type Middleware<A extends unknown[]> = (...args: [...A, next: () => Promise<void>]) => unknown

/** Runs the first middleware. Each one starts the following one by calling `next`. */
export function runMiddlewares<A extends unknown[]>(middlewares: readonly Middleware<A>[], ...args: A): Promise<void> {
  let lastStartedIndex = -1
  async function start(index: number): Promise<void> {
    if (index <= lastStartedIndex) throw new Error('next() called multiple times')
    lastStartedIndex = index
    await middlewares[index]?.(...args, () => start(index + 1))
  }
  return start(0)
}
