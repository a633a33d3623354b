import {delay} from '@app/runtime/utils/timing'
import {nothing} from './nothing'

const PAUSE_MS = 1000

/** As `nothing`, for a list's next page. Any move of a finger at the list's end asks for it: a lost one takes a while. */
export async function nothingYet(failure: unknown): Promise<undefined> {
  nothing(failure)
  await delay(PAUSE_MS)
}
