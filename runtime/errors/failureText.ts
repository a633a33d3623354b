/** The JSON text of a failure. An error has no fields of its own to write, so its name and message stand for it. */
export function failureText(failure: unknown): string {
  try {
    return JSON.stringify(failure instanceof Error ? String(failure) : failure) ?? 'undefined'
  } catch {
    return String(failure)
  }
}
