/**
 * Creates a guard against races between requests. Call it before each request to get a function that tells whether that
 * request is still the latest.
 */
export function createRaceGuard(): () => () => boolean {
  let newest = 0
  return () => {
    const turn = ++newest
    return () => turn === newest
  }
}
