export interface ArmRange {
  arm: boolean
  beginTime: number
  endTime: number
}

/** Merges ranges that follow each other without a gap and have the same `arm` value. */
export function mergeRange<R extends ArmRange>(ranges: readonly R[]): R[] {
  const merged: R[] = []
  for (const range of ranges) {
    const previous = merged.at(-1)
    const continuesPrevious =
      previous !== undefined && previous.arm === range.arm && previous.endTime === range.beginTime
    if (continuesPrevious) previous.endTime = range.endTime
    else merged.push({...range})
  }
  return merged
}
