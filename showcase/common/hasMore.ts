/** Whether a list has more pages. An empty page ends it, whatever the total says. */
export const hasMore = (got: number, held: number, total: number): boolean => got > 0 && held < total
