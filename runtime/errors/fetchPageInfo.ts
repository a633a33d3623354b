import {track} from '../track'
import {ERROR_EVENT} from './errorRecord'
import {getCurRNPage, type PageInfo} from './getCurRNPage'
import {getReportingPlugin} from './reportingPlugin'
import {stringifyFailure} from './stringifyFailure'

export const BOUNDARY_EVENT = 'Tracking-RN-ErrorBounday'

/** Same as `getCurRNPage`, but returns placeholder texts instead of rejecting. */
export async function fetchPageInfo(): Promise<PageInfo> {
  try {
    return await getCurRNPage()
  } catch (failure) {
    track({event_id: ERROR_EVENT, error_message: stringifyFailure(failure)}, BOUNDARY_EVENT)
    const {noPage} = getReportingPlugin().reportMessages
    return {version: noPage, error_module_rn: noPage}
  }
}
