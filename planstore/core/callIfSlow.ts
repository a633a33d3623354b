/**
 * Delay in milliseconds before a loading indicator shows. Most responses arrive sooner, and an indicator would only
 * flicker.
 */
export const LOADING_DELAY_MS = 400

/** Calls a function if the promise takes longer than `LOADING_DELAY_MS`. */
export async function callIfSlow<T>(work: Promise<T>, onSlow: () => void): Promise<T> {
  const timer = setTimeout(onSlow, LOADING_DELAY_MS)
  try {
    return await work
  } finally {
    clearTimeout(timer)
  }
}
