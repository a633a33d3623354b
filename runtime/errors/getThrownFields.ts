/** Returns the fields of a thrown value. Anything can be thrown, even undefined, which has none. */
export const getThrownFields = <T extends object>(thrown: unknown): Partial<T> => Object(thrown)
