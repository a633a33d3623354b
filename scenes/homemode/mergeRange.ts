export interface ArmRange {
  arm: unknown
  beginTime: unknown
  endTime: unknown
}

/** Merges ranges that follow each other without a gap and have the same `arm` value. Keeps the order. */
export function mergeRange<R extends ArmRange>(ranges: readonly R[]): R[] {
  const merged: R[] = []
  for (const range of ranges) {
    const open = merged.at(-1)
    if (open && open.arm === range.arm && open.endTime === range.beginTime)
      merged[merged.length - 1] = {...open, endTime: range.endTime}
    else merged.push({...range})
  }
  return merged
}
