/** One in so many is measured. */
export const isSampled = (samplingValue: number): boolean => samplingValue <= 1 || Math.random() < 1 / samplingValue
