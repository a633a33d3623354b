/*
 * Asks the host for the page on screen and, if that fails, tracks the failure under a separate
 * event and returns the running plug-in's `noPage` text as version and module.
 */
import {getRunningPlugin} from '../runningPlugin'
import {track} from '../track'
import {ERROR_EVENT} from './errorRecord'
import {getCurRNPage, type PageInfo} from './getCurRNPage'
import {stringifyFailure} from './stringifyFailure'

export const BOUNDARY_EVENT = 'Tracking-RN-ErrorBounday'

/** Same as `getCurRNPage`, but returns placeholder texts instead of rejecting. */
export async function fetchPageInfo(): Promise<PageInfo> {
  try {
    // Without `await`, a rejection would bypass the catch block.
    return await getCurRNPage()
  } catch (failure) {
    track({event_id: ERROR_EVENT, error_message: stringifyFailure(failure)}, BOUNDARY_EVENT)
    const {noPage} = getRunningPlugin().reportMessages
    return {version: noPage, error_module_rn: noPage}
  }
}
