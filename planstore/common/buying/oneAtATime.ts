import type {Container} from '../../core/containers'

const running = new WeakMap<object, object>()

/**
 * For orders, claims, cards and bindings: while one runs, another does nothing. It counts for the whole container, so that
 * neither a sheet above the page nor a page that was drawn anew begins a second one. Work may call `end` before it is through.
 */
export async function oneAtATime<T>(
  container: Container,
  work: (end: () => void) => Promise<T>,
): Promise<T | undefined> {
  if (running.has(container)) return undefined
  const own = {}
  running.set(container, own)
  const end = () => {
    if (running.get(container) === own) running.delete(container)
  }
  try {
    return await work(end)
  } finally {
    end()
  }
}
