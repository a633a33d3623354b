/** Formats a color channel from 0 to 255 as two hex digits. */
export const toHex = (channel: number): string => channel.toString(16).padStart(2, '0').toUpperCase()
