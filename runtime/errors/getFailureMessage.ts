import {stringifyFailure} from './stringifyFailure'

/** Returns the name and message of an error, a string as it is, or any other value as JSON. */
export function getFailureMessage(failure: unknown): string {
  if (typeof failure === 'string') return failure
  return failure instanceof Error ? String(failure) : stringifyFailure(failure)
}
