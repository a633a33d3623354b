/**
 * Prevents races between requests of which only the latest matters. Call the returned function before each request: it
 * returns a check that tells whether that request is still the latest.
 */
export function newestOnly(): () => () => boolean {
  let newest = 0
  return () => {
    const turn = ++newest
    return () => turn === newest
  }
}
