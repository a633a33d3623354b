/** The feed turns to a row only when that alone covers the view. */
export const currentRow = (viewable: readonly number[], current: number): number =>
  viewable.length === 1 ? (viewable[0] as number) : current
