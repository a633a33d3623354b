/**
 * Fetches one page after another, starting with an empty cursor. `getNextCursor` returns the cursor of the following
 * page, or a falsy value after the last one. Stops if the server repeats a cursor.
 */
export async function fetchPages<P>(
  fetchPage: (cursor: string) => Promise<P>,
  getNextCursor: (page: NonNullable<P>) => string | false | null | undefined,
  onPage: (page: P) => void,
): Promise<void> {
  const usedCursors = new Set<string>()
  let cursor: string | false | null | undefined = ''
  do {
    usedCursors.add(String(cursor))
    const page: P = await fetchPage(cursor)
    onPage(page)
    cursor = page && getNextCursor(page)
  } while (cursor && !usedCursors.has(String(cursor)))
}
