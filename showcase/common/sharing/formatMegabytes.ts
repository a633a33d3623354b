/** Formats bytes as megabytes with two decimals. Without any bytes, returns "0". */
export const formatMegabytes = (bytes = 0): string => (bytes > 0 ? (bytes / 1048576).toFixed(2) : '0')
