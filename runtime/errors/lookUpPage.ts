import {track} from '../track'
import {ERROR_EVENT} from './errorRecord'
import {failureText} from './failureText'
import {getCurRNPage, type HostOptions, type PageInfo} from './hostInfo'
import {reportingPlugin} from './reportingPlugin'

export const BOUNDARY_EVENT = 'Tracking-RN-ErrorBounday'

/** The page to blame for a failure; never fails. */
export async function lookUpPage(options?: HostOptions): Promise<PageInfo> {
  try {
    return await getCurRNPage(options)
  } catch (failure) {
    track({event_id: ERROR_EVENT, error_message: failureText(failure)}, BOUNDARY_EVENT)
    const {noPage} = reportingPlugin().form
    return {version: noPage, error_module_rn: noPage}
  }
}
