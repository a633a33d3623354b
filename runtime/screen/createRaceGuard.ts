/** Call it before each request to get a function that tells whether that request is still the latest. */
export type RaceGuard = () => () => boolean

/** Creates a guard against races between requests. */
export function createRaceGuard(): RaceGuard {
  let latestNumber = 0
  return () => {
    latestNumber += 1
    const requestNumber = latestNumber
    return () => requestNumber === latestNumber
  }
}
