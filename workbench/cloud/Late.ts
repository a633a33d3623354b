/** Returned by a method whose answer takes its time. */
export class Late {
  constructor(
    readonly ms: number,
    readonly data: unknown,
  ) {}
}
