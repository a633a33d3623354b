/** Returns six random hexadecimal digits, for names that don't need to be secret. */
export const uuid2 = (): string =>
  Math.floor(Math.random() * 0x1000000)
    .toString(16)
    .padStart(6, '0')

export const getTrackingName = (name: string): string => `${name}_${uuid2()}`
