export const delay = (ms: number): Promise<void> => new Promise(done => setTimeout(done, ms))

let pending: ReturnType<typeof setTimeout> | undefined

/** Runs after a pause. There is one pause for all: each call takes the place of the one before. */
export const debounce =
  <Args extends unknown[]>(run: (...args: Args) => void, wait = 500) =>
  (...args: Args): void => {
    clearTimeout(pending)
    pending = setTimeout(() => run(...args), wait)
  }
