/** Formats bytes as megabytes with two decimals, or "0" if there are none. */
export const megabytes = (bytes = 0): string => (bytes > 0 ? (bytes / 1048576).toFixed(2) : '0')
