/**
 * Asks for page after page, the first with an empty cursor. `next` tells a page's cursor for the one after it. Ends with the
 * last page, and where the server has no new cursor.
 */
export async function readPages<P extends {hasMore?: boolean} | undefined>(
  ask: (cursor: string) => Promise<P>,
  next: (page: NonNullable<P>) => string | undefined,
  onPage: (page: P) => void,
): Promise<void> {
  const asked = new Set<string>()
  for (let cursor: string | undefined = ''; cursor !== undefined; ) {
    asked.add(cursor)
    const page: P = await ask(cursor)
    onPage(page)
    const following: string | undefined = page?.hasMore ? next(page) : undefined
    cursor = following && !asked.has(following) ? following : undefined
  }
}
