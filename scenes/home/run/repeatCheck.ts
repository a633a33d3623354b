import {delay} from '@app/runtime/utils/timing'

/** Pauses before each check, in milliseconds. Their sum is below the time limit of `verifyOnLostResponse`. */
export const CHECK_PAUSES_MS = [0, 1000, 1500, 1500]

/**
 * Checks several times whether a run has taken place after its response was lost, until `check` returns a result. The
 * first checks may come too early, as the connection may still be down or the server still be sending commands to the
 * devices.
 */
export async function repeatCheck<T>(check: () => Promise<T | undefined>): Promise<T | undefined> {
  for (const pause of CHECK_PAUSES_MS) {
    await delay(pause)
    // Ignore errors. If no check succeeds, the original error is thrown.
    const result = await check().catch(() => undefined)
    if (result) return result
  }
  return undefined
}
