import {reportError} from '@app/runtime/errors/reportError'

/** Handler for `catch` that reports the error, so that a failed request resolves with undefined. */
export function reportAndSkip(failure: unknown): undefined {
  reportError(failure)
}
