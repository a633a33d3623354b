const lastTasks = new Map<string, Promise<unknown>>()

/** Runs tasks with the same name one after another, even if an earlier one fails. */
export function runInSequence<T>(name: string, work: () => Promise<T>): Promise<T> {
  const previousTask = lastTasks.get(name) ?? Promise.resolve()
  // Run the task after a failed one, too.
  const result = previousTask.then(work, work)
  const cleanUp = () => {
    if (lastTasks.get(name) === result) lastTasks.delete(name)
  }
  lastTasks.set(name, result)
  result.then(cleanUp, cleanUp)
  return result
}

/** Resolves when all earlier tasks with these names have settled. */
export const waitForTasks = (names: readonly string[]): Promise<unknown> =>
  Promise.allSettled(names.map(name => lastTasks.get(name)))
