export type Fields = Record<string, unknown>

/**
 * Handlers of one user's simulated server, keyed by method name without version ("iot.smart.SortMixtureHome"). `client`
 * holds what the app sends about itself, such as language and version.
 */
export type Methods = Record<string, (data: Fields, client: Fields) => unknown>

/** Methods with a streamed response. `signal` is aborted when the client disconnects. */
export type StreamMethods = Record<string, (data: Fields, signal: AbortSignal) => AsyncIterable<string>>

/** One feature's part of a user's simulated server, such as scenes or payments. */
export type CloudApi = {methods: Methods; streams?: StreamMethods}

export type Envelope = {code: number | string; desc: string; data: unknown; date: string}

/**
 * What the simulated server sends in place of its own responses, keyed by method name without version. Each answer is the
 * `data` of a response, or one of the failures in `responses.ts`. `*` covers all other methods.
 */
export type ResponseOverrides = Record<string, unknown>

/** Request to the simulated server, as reported to `onRequest`. `answer` is the response body. */
export type CloudRequest = {user: string; method: string; data: unknown; status: number; answer: unknown}

/**
 * How the server corrupts the data of its responses:
 * - `empty`: an object without fields
 * - `nothing`: no data
 * - 1 to 4: null in about a quarter of the fields, at every depth. Each number affects a different quarter.
 * - 5 and above: values of another type in place of null
 */
export type CorruptionMode = 'empty' | 'nothing' | number

/**
 * Settings of a user's simulated server. They must be plain JSON, because the simulated phone sends them over HTTP.
 * Omitted settings stay unchanged.
 */
export type CloudSettings = {
  /** Answers for this user. They take precedence over the `answers` passed to `createCloud`. */
  answers?: ResponseOverrides
  /** Like `answers`, but each of them is sent only once. They take precedence over `signedOut`, too. */
  nextAnswers?: ResponseOverrides
  /** Delay of every response, in milliseconds. */
  delayMs?: number
  /** Drops every nth response, although the server has carried out the request. */
  loseEvery?: number
  /** How far the server's clock is ahead of the real time, in milliseconds. */
  clockSkewMs?: number
  /** Whether the session has expired, so that every method fails. */
  signedOut?: boolean
  /** How the data of successful responses is corrupted. */
  corruption?: CorruptionMode | undefined
  /** Whether to reset the user's data and all of these settings first. */
  restore?: boolean
}
