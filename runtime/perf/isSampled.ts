/** Randomly returns true for one in `samplingValue` calls. */
export const isSampled = (samplingValue: number): boolean => samplingValue <= 1 || Math.random() < 1 / samplingValue
