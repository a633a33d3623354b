/** Status of a run in the log, or of one of its commands. */
export const ExecuteStatus = {
  Processing: 0,
  /** Waiting for a delay to pass. */
  Waiting: 1,
  Done: 2,
  Failed: 3,
  /** Stopped by the user. */
  Stopped: 4,
  PartlyDone: 5,
} as const
export type ExecuteStatus = (typeof ExecuteStatus)[keyof typeof ExecuteStatus]

/** Parses a status code from the server, which can be a string. Returns undefined if it's missing or unknown. */
export function parseExecuteStatus(code: unknown): ExecuteStatus | undefined {
  if (code === undefined || code === null) return undefined
  return Object.values(ExecuteStatus).find(status => status === Number(code))
}

export const isInProgress = (status: ExecuteStatus | undefined): boolean =>
  status === ExecuteStatus.Processing || status === ExecuteStatus.Waiting
