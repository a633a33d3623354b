/** Returns the start time of this JavaScript context, in milliseconds since 1970. */
export const getContextStartTime = (): number => performance.timeOrigin
