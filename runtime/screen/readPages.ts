/**
 * Asks for page after page, the first with an empty cursor. `next` tells a page's cursor for the one after it; nothing
 * where there is none. A server that repeats a cursor is not asked again.
 */
export async function readPages<P>(
  ask: (cursor: string) => Promise<P>,
  next: (page: NonNullable<P>) => string | false | null | undefined,
  onPage: (page: P) => void,
): Promise<void> {
  const asked = new Set<string>()
  let cursor: string | false | null | undefined = ''
  do {
    asked.add(String(cursor))
    const page: P = await ask(cursor)
    onPage(page)
    cursor = page && next(page)
  } while (cursor && !asked.has(String(cursor)))
}
