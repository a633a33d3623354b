export interface Page<T> {
  items: T[]
  hasNext: boolean
  /** Number of server pages that this page combines. Defaults to 1. */
  pages?: number
  /** When a cached page was fetched, in milliseconds. */
  readAt?: number | undefined
}

interface FetchPagesOptions<T> {
  /** Minimum number of rows to load. By default, all rows are loaded. */
  minRows?: number
  /** Index of the first page to request, starting at 0. */
  from?: number
  /**
   * Maximum number of pages to request, in case the server always reports another one. By default, the first page and
   * 20 more.
   */
  maxPages?: number
  /** Counts the rows that the user will see. */
  count?(items: T[], hasNext: boolean): number
}

/**
 * Requests at least one page, and further ones until there are enough rows. If a page fails, the rows loaded so far are
 * returned; if there are none, the promise rejects.
 */
export async function fetchEnoughPages<T>(
  read: (page: number) => Promise<Page<T>>,
  {
    minRows = Number.POSITIVE_INFINITY,
    from = 0,
    maxPages = 21,
    count = items => items.length,
  }: FetchPagesOptions<T> = {},
): Promise<Page<T>> {
  const items: T[] = []
  let hasNext = true
  let pages = 0
  while (hasNext && pages < maxPages) {
    const hasEnoughRows = pages > 0 && count(items, hasNext) >= minRows
    if (hasEnoughRows) break
    try {
      const page = await read(from + pages)
      items.push(...page.items)
      hasNext = page.hasNext
    } catch (failure) {
      if (!count(items, hasNext)) throw failure
      break
    }
    pages++
  }
  return {items, hasNext, pages}
}
