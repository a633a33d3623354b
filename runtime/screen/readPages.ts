/**
 * Fetches one page after another, starting with an empty cursor. `next` returns the cursor of the following page, or a
 * falsy value after the last one. Stops if the server repeats a cursor.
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
