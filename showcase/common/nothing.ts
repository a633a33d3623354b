import {reportError} from '@app/runtime/errors/reportError'

/** For `catch`: reports the error and resolves with undefined in place of a response. */
export function nothing(failure: unknown): undefined {
  reportError(failure)
}
