/** Throws a string as an `Error`, and anything else as is. To log an error without throwing it, use `reportError`. */
export function throwError(failure: unknown): never {
  throw typeof failure === 'string' ? new Error(failure) : failure
}
