/** A channel of a colour, 0 to 255, in two digits. */
export const hex = (channel: number): string => channel.toString(16).padStart(2, '0').toUpperCase()
