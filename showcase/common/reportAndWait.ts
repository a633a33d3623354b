import {delay} from '@app/runtime/utils/timing'
import {reportAndSkip} from './reportAndSkip'

const PAUSE_MS = 1000

/**
 * Reports an error and resolves after a pause. For the next page of a list, which scrolling would otherwise request
 * again at once.
 */
export async function reportAndWait(failure: unknown): Promise<undefined> {
  reportAndSkip(failure)
  await delay(PAUSE_MS)
}
