/** Thrown by a method that refuses: the request gets this code in place of data. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    reason: string,
  ) {
    super(reason)
  }
}
