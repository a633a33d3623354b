/** Converts a failure to JSON. Errors are replaced by their name and message, as JSON would leave those out. */
export function stringifyFailure(failure: unknown): string {
  try {
    return JSON.stringify(failure instanceof Error ? String(failure) : failure) ?? 'undefined'
  } catch {
    return String(failure)
  }
}
