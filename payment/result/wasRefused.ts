/** The server said no, as opposed to a question that got no answer. */
export const wasRefused = (failure: unknown): boolean => Number.isFinite(Number(Object(failure).code ?? Number.NaN))
