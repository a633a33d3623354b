const reported = new WeakSet<object>()
const canBeMarked = (value: unknown): value is object => typeof value === 'object' && value !== null

/** Marks errors as reported, so that other handlers don't log them again. */
export function markReported(...failures: unknown[]): void {
  for (const failure of failures) if (canBeMarked(failure)) reported.add(failure)
}

export const wasReported = (failure: unknown): boolean => canBeMarked(failure) && reported.has(failure)

/** Returns a value that replaces an error, marked as reported if the error was. */
export function copyReportedMark<T>(from: unknown, to: T): T {
  if (wasReported(from)) markReported(to)
  return to
}
