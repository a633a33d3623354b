import {failureText} from './failureText'

/** Describes a failure for a record: the name and message of an error, or any other value as JSON. */
export const failureMessage = (failure: unknown): string =>
  failure instanceof Error ? String(failure) : failureText(failure)
