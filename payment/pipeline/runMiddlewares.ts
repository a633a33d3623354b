export type Middleware<A extends unknown[]> = (...args: [...A, next: () => Promise<void>]) => unknown

/** Runs the first middleware. Each one starts the following one by calling `next`. */
export function runMiddlewares<A extends unknown[]>(middlewares: readonly Middleware<A>[], ...args: A): Promise<void> {
  let started = -1
  async function start(index: number): Promise<void> {
    if (index <= started) throw new Error('next() called multiple times')
    started = index
    await middlewares[index]?.(...args, () => start(index + 1))
  }
  return start(0)
}
