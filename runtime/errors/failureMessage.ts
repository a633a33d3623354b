import {failureText} from './failureText'

/** What records say of a failure: an error's name and message, or the JSON text of anything else. */
export const failureMessage = (failure: unknown): string =>
  failure instanceof Error ? String(failure) : failureText(failure)
