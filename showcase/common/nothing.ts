import {reportError} from '@app/runtime/errors/reportError'

/** For `catch`: a failed request counts as one without an answer. */
export function nothing(failure: unknown): undefined {
  reportError(failure)
}
