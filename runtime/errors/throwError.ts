/** Throws a text as an error's message, anything else as it is. `reportError` only tells the error log. */
export function throwError(failure: unknown): never {
  throw typeof failure === 'string' ? new Error(failure) : failure
}
