/**
 * Whether the server has refused a request, for which it has its own codes. After any other failure, including a
 * refusal by the host, the request may still have taken effect.
 */
export const isRefusal = (failure: unknown): boolean => Number(Object(failure).code) >= 10_000
