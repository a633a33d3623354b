interface PageOptions<Page> {
  /** Called with an empty cursor first. An undefined response counts as the end of the list. */
  fetchPage(cursor: string): Promise<Page | undefined>
  /** Returns the cursor of the following page, or a falsy value after the last one. */
  getNextCursor(page: Page): string | false | null | undefined
  /** Called after each page with all pages so far. */
  onProgress?(pages: readonly Page[]): void
}

/** Fetches one page after another and returns them. Stops if the server repeats a cursor. */
export async function fetchPages<Page>({fetchPage, getNextCursor, onProgress}: PageOptions<Page>): Promise<Page[]> {
  const pages: Page[] = []
  const usedCursors = new Set<string>()
  let cursor = ''
  while (true) {
    usedCursors.add(String(cursor))
    const page = await fetchPage(cursor)
    if (!page) return pages
    pages.push(page)
    onProgress?.(pages)
    const nextCursor = getNextCursor(page)
    // Compare cursors as strings, because the server may send something else.
    if (!nextCursor || usedCursors.has(String(nextCursor))) return pages
    cursor = nextCursor
  }
}
