import {getErrorCode} from '../errors/errorCode'

/** Lower error codes are HTTP statuses or codes of the host. */
const FIRST_SERVER_CODE = 10_000

/**
 * Whether an error's code shows that the server refused the request. After any other failure, the request may still
 * have taken effect.
 */
export function isRefusal(failure: unknown): boolean {
  const code = getErrorCode(failure)
  return code !== undefined && code >= FIRST_SERVER_CODE
}
