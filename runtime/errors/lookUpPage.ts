/*
 * Finds the page for an error report and replaces a failed lookup with the reporting plug-in's
 * `noPage` text, after tracking the failure under its own event.
 */
import {track} from '../track'
import {ERROR_EVENT} from './errorRecord'
import {failureText} from './failureText'
import {getCurRNPage, type PageInfo} from './getCurRNPage'
import {reportingPlugin} from './reportingPlugin'

export const BOUNDARY_EVENT = 'Tracking-RN-ErrorBounday'

/** Fetches the page that an error is attributed to. Never rejects. */
export async function lookUpPage(): Promise<PageInfo> {
  try {
    // The `await` keeps a rejection inside this try block.
    return await getCurRNPage()
  } catch (failure) {
    track({event_id: ERROR_EVENT, error_message: failureText(failure)}, BOUNDARY_EVENT)
    const {noPage} = reportingPlugin().form
    return {version: noPage, error_module_rn: noPage}
  }
}
