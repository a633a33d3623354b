/** Return value of a method whose response is delayed by `ms`. */
export class DelayedResponse {
  constructor(
    readonly ms: number,
    readonly data: unknown,
  ) {}
}
