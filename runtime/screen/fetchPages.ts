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
  let cursor = ''
  while (true) {
    usedCursors.add(String(cursor))
    const page = await fetchPage(cursor)
    onPage(page)
    if (!page) return
    const nextCursor = getNextCursor(page)
    // Compare cursors as strings, because the server may send something else.
    if (!nextCursor || usedCursors.has(String(nextCursor))) return
    cursor = nextCursor
  }
}
