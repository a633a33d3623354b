/** Return value of a method whose response is delayed by `ms`. */
export class Late {
  constructor(
    readonly ms: number,
    readonly data: unknown,
  ) {}
}
