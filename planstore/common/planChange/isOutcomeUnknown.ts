/**
 * Whether a failed request got no response and may have taken effect. If the server refuses, the error is a plain
 * object.
 */
export const isOutcomeUnknown = (failure: unknown): boolean => failure instanceof Error
