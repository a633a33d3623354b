import {parseNumber} from '../parse/fields'
import {getThrownFields} from './getThrownFields'

// Error codes of the server that several features know.
export const WRONG_DATE = 11013
export const SIGNED_OUT_CODES: readonly unknown[] = [12001, 12002]
/** The user has no access to the home or camera, or no longer has. */
export const NO_ACCESS = 12100

/** Error code of the host when the user has canceled a dialog or page. */
const CANCELED = -995

/** HTTP status of a request that the server didn't carry out because it had received too many. */
const TOO_MANY_REQUESTS = 429

/**
 * Returns the error code of a failed request or host call. If the server didn't respond with one, this may be the HTTP
 * status.
 */
export function getErrorCode(failure: unknown): number | undefined {
  const {code} = getThrownFields<{code: unknown}>(failure)
  return parseNumber(code)
}

/** Whether the user canceled the dialog or page that the host was asked to open. */
export const isCanceled = (failure: unknown): boolean => getErrorCode(failure) === CANCELED

/** Whether the server didn't carry out a request because it had received too many. */
export const isRateLimited = (failure: unknown): boolean => getErrorCode(failure) === TOO_MANY_REQUESTS
