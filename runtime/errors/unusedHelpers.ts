import {createBridge} from '../bridge/hostBridge'

// Helpers that no plug-in uses yet.

const postNative = createBridge({style: 'uri'})

/** Opens the first tab of the host app's home page. */
export const ErrorGoIndex = (): Promise<unknown> => postNative('mv://go/home?index=0')

/** Throws a string as an `Error`, and anything else as is. To log an error without throwing it, use `reportError`. */
export function throwError(failure: unknown): never {
  throw typeof failure === 'string' ? new Error(failure) : failure
}
