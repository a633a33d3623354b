/** Returns when this JavaScript context started, in milliseconds since 1970. */
export const contextStart = (): number => performance.timeOrigin
