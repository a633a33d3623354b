/**
 * For questions of which only the newest counts: call what this gives before each one, and ask what that gives whether an
 * answer still matters.
 */
export function newestOnly(): () => () => boolean {
  let newest = 0
  return () => {
    const turn = ++newest
    return () => turn === newest
  }
}
