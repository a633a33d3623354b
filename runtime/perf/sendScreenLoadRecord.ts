import {isMainland} from '../edition/edition'
import {ERROR_EVENT} from '../errors/errorRecord'
import {getCurRNPage} from '../errors/getCurRNPage'
import {stringifyFailure} from '../errors/stringifyFailure'
import {getApplicationInfo} from '../phone/applicationInfo'
import {getRunningPlugin} from '../runningPlugin'
import {track} from '../track'

/** Fields that a screen reports about its load: `f_screen_name`, `module`, `f_data_type` and others of its own. */
export type ScreenFields = Record<string, unknown> & {
  /** `PerfMonitor` reports only one in this many loads. */
  samplingValue?: unknown
  /** Replaces the page info from the host. */
  rn_info?: unknown
}

/** Sends the record of a screen that has loaded. */
export async function sendScreenLoadRecord(fields: ScreenFields): Promise<void> {
  const rnInfo = await getRnInfo(fields)
  const netInfo = await getNetInfo()
  track({
    timestamp: Date.now(),
    event_id: 'f_screen_loading',
    ...fields,
    rn_info: JSON.stringify(rnInfo),
    f_net_info: JSON.stringify(netInfo),
  })
}

async function getRnInfo({rn_info}: ScreenFields): Promise<unknown> {
  if (rn_info) return rn_info
  const {noPage, pageInfoFailed} = getRunningPlugin().reportMessages
  const page = await getCurRNPage().catch(createFailureTracker(pageInfoFailed, 'WithPerformanceTimingRnInfo'))
  return page ?? {version: noPage, error_module_rn: noPage}
}

async function getNetInfo(): Promise<unknown> {
  const {networkInfoFailed} = getRunningPlugin().reportMessages
  const info = await getApplicationInfo(isMainland()).catch(
    createFailureTracker(networkInfoFailed, 'WithPerformanceTimingNetInfo'),
  )
  return info ?? {}
}

/** Creates an error handler that tracks the failure and returns undefined, so that the caller uses its fallback. */
const createFailureTracker = (prefix: string, event: string) => (failure: unknown) =>
  track({event_id: ERROR_EVENT, error_message: prefix + stringifyFailure(failure)}, event)
