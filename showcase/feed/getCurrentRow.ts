/** Returns the feed's current row. It only changes when another row is the only visible one. */
export const getCurrentRow = (viewable: readonly number[], current: number): number =>
  viewable.length === 1 ? (viewable[0] as number) : current
