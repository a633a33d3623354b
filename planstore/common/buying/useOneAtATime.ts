import {useContainer} from '../../core/containers'

const running = new WeakSet<object>()

/**
 * For orders, claims, cards and bindings: while one runs, another does nothing. It counts for the whole container, so that
 * neither a sheet above the page nor a page that was drawn anew begins a second one.
 */
export function useOneAtATime(): <T>(work: () => Promise<T>) => Promise<T | undefined> {
  const container = useContainer()
  return async work => {
    if (running.has(container)) return undefined
    running.add(container)
    try {
      return await work()
    } finally {
      running.delete(container)
    }
  }
}
