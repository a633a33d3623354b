import {delay} from '@app/runtime/utils/timing'
import {reportAndSkip} from './reportAndSkip'

const PAUSE_MS = 1000

/**
 * Handler for `catch` when the next page of a list has failed. Reports the error and resolves after a pause, because
 * scrolling requests the page again as soon as this request has ended.
 */
export async function reportAndDelayRetry(failure: unknown): Promise<undefined> {
  reportAndSkip(failure)
  await delay(PAUSE_MS)
}
