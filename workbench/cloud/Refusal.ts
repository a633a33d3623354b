/** Thrown by a method that refuses: the request gets this code, with or without data. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    reason: string,
    readonly data: unknown = null,
  ) {
    super(reason)
  }
}
