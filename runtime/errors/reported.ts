const reported = new WeakSet<object>()
const canBeMarked = (value: unknown): value is object => typeof value === 'object' && value !== null

/** Marks failures that are in the error log already, so that whoever meets them next does not log them again. */
export function markReported(...failures: unknown[]): void {
  for (const failure of failures) if (canBeMarked(failure)) reported.add(failure)
}

export const wasReported = (failure: unknown): boolean => canBeMarked(failure) && reported.has(failure)

/** Hands the mark on to the value that takes a failure's place. */
export function passMark<T>(from: unknown, to: T): T {
  if (wasReported(from)) markReported(to)
  return to
}
