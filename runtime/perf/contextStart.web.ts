/** When this script context began, in milliseconds since 1970. */
export const contextStart = (): number => performance.timeOrigin
