/**
 * Whether an error's code shows that the server refused the request. After any other failure, the request may still
 * have taken effect.
 */
export const isRefusal = (failure: unknown): boolean => Number(Object(failure).code) >= 10_000
