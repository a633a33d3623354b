/** Error that a method throws to refuse a request. The response contains its `code` and `data`. */
export class ApiError extends Error {
  constructor(
    readonly code: number,
    reason: string,
    readonly data: unknown = null,
  ) {
    super(reason)
  }
}
