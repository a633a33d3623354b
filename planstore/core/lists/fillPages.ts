export interface Page<T> {
  items: T[]
  hasNext: boolean
  /** So many pages of the server's it holds; one, unless told. */
  pages?: number
  /** When it was read, of one that was kept. */
  readAt?: number | undefined
}

interface Filling<T> {
  /** Enough rows; without a number all. */
  want?: number
  /** The first page to ask for, from 0. */
  from?: number
  most?: number
  /** How many rows these are to the user. */
  count?(items: T[], hasNext: boolean): number
}

/**
 * Asks page after page until there are enough rows. A page that fails ends it with what is there; with nothing to show, it
 * rejects.
 */
export async function fillPages<T>(
  read: (page: number) => Promise<Page<T>>,
  {want = Number.POSITIVE_INFINITY, from = 0, most = 21, count = items => items.length}: Filling<T> = {},
): Promise<Page<T>> {
  const items: T[] = []
  let hasNext = true
  let pages = 0
  while (hasNext && pages < most && (pages === 0 || count(items, hasNext) < want)) {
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
