import {delay} from '@app/runtime/utils/timing'
import {nothing} from './nothing'

const PAUSE_MS = 1000

/**
 * Like `nothing`, but settles after a pause. For the next page of a list, which any scrolling at the list's end
 * requests again.
 */
export async function nothingYet(failure: unknown): Promise<undefined> {
  nothing(failure)
  await delay(PAUSE_MS)
}
