import {stringifyFailure} from './stringifyFailure'

/** Returns the name and message of an error, or any other value as JSON. */
export const getFailureMessage = (failure: unknown): string =>
  failure instanceof Error ? String(failure) : stringifyFailure(failure)
