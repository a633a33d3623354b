export interface ArmRange {
  arm: unknown
  beginTime: unknown
  endTime: unknown
}

/** Merges ranges that follow each other without a gap and have the same `arm` value. */
export function mergeRange<R extends ArmRange>(ranges: readonly R[]): R[] {
  const merged: R[] = []
  for (const range of ranges) {
    const previous = merged.at(-1)
    if (previous && previous.arm === range.arm && previous.endTime === range.beginTime)
      merged[merged.length - 1] = {...previous, endTime: range.endTime}
    else merged.push({...range})
  }
  return merged
}
