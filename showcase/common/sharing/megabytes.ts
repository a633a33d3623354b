/** Bytes in megabytes, with two digits after the point; nothing reads "0". */
export const megabytes = (bytes = 0): string => (bytes > 0 ? (bytes / 1048576).toFixed(2) : '0')
