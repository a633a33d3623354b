/** Whether a list has more pages. An empty page is the last one, even if the total hasn't been reached. */
export const hasMore = (receivedCount: number, loadedCount: number, total: number): boolean =>
  receivedCount > 0 && loadedCount < total
