export type Fields = Record<string, unknown>

/** What one user's cloud answers, by method without version ("iot.smart.SortMixtureHome"). `client` is what the app says of itself. */
export type Methods = Record<string, (data: Fields, client: Fields) => unknown>

/** Methods that answer piece by piece. The signal tells that nobody listens any more. */
export type Streams = Record<string, (data: Fields, gone: AbortSignal) => AsyncIterable<string>>

/** One plug-in's share of a user's cloud. It keeps its own state. */
export type CloudPart = {methods: Methods; streams?: Streams}

export type Envelope = {code: number | string; desc: string; data: unknown; date: string}

/** By method without version: the data of its answer, or the whole answer as it shall go out. `*` serves the rest. */
export type Answers = Record<string, unknown>

/** What the simulated phone hears of each request. `answer` is the envelope, or the text that went out in its place. */
export type CloudRequest = {user: string; method: string; data: unknown; status: number; answer: unknown}

/**
 * What an odd cloud makes of its answers: no fields, no data, or one field in four odd, at every depth. 1 to 4 put null
 * in its place and together reach each field; 5 to 8, and each four above them, put something of another type there.
 */
export type OddWay = 'empty' | 'nothing' | number

/** Plain JSON, so that a page can send it. What is left out stays as it was. */
export type CloudSettings = {
  /**
   * For the next answer only (of that method, if one is named): a refusal's code, an HTTP status, or a cut connection. With
   * `isDone` the cloud has done what it was asked for, and only tells nobody.
   */
  next?: {
    method?: string
    code?: number
    desc?: string
    data?: unknown
    status?: number
    lost?: boolean
    isDone?: boolean
  } | null
  /** Every answer waits this long. */
  delayMs?: number
  /** Of so many answers one gets lost, though the cloud has done what it was asked for. */
  loseEvery?: number
  /** How far the cloud's clock runs ahead of the real one. */
  clockSkewMs?: number
  /** The session has ended: every method refuses. */
  signedOut?: boolean
  /** Every answer succeeds and holds nonsense. */
  odd?: OddWay | undefined
  /** Laid over this user's cloud, above the answers of `createCloud`. */
  answers?: Answers
  /** Everything back to the start first: the household and all of these settings. */
  restore?: boolean
}
