import {ERROR_EVENT} from '../errors/errorRecord'
import {failureText} from '../errors/failureText'
import {getApplicationInfo, getCurRNPage, type HostOptions} from '../errors/hostInfo'
import {reportingPlugin} from '../errors/reportingPlugin'
import {track} from '../track'

/** What a screen tells of its load: `f_screen_name`, `module`, `f_data_type` and further fields of its own. */
export type ScreenFields = Record<string, unknown> & {
  isMainLand?: boolean
  host?: string
  /** One in so many loads is reported. */
  samplingValue?: unknown
  /** Takes the place of the host's page info. */
  rn_info?: unknown
}

/** Sends the record of a screen that has loaded; `measured` wins over the screen's own fields. */
export async function sendScreenRecord(defaults: object, fields: ScreenFields, measured: object): Promise<void> {
  const options = {isMainLand: fields.isMainLand, bridgingHost: fields.host}
  const rnInfo = await getRnInfo(fields, options)
  const netInfo = await getNetInfo(options)
  track({
    timestamp: Date.now(),
    event_id: 'f_screen_loading',
    ...defaults,
    ...fields,
    ...measured,
    rn_info: JSON.stringify(rnInfo),
    f_net_info: JSON.stringify(netInfo),
  })
}

async function getRnInfo({rn_info}: ScreenFields, options: HostOptions): Promise<unknown> {
  if (rn_info) return rn_info
  const {noPage, pageInfoFailed} = reportingPlugin().form
  const page = await getCurRNPage(options).catch(tell(pageInfoFailed, 'WithPerformanceTimingRnInfo'))
  return page ?? {version: noPage, error_module_rn: noPage}
}

async function getNetInfo(options: HostOptions): Promise<unknown> {
  const {networkInfoFailed} = reportingPlugin().form
  const info = await getApplicationInfo(options).catch(tell(networkInfoFailed, 'WithPerformanceTimingNetInfo'))
  return info ?? {}
}

const tell = (words: string, event: string) => (failure: unknown) =>
  track({event_id: ERROR_EVENT, error_message: words + failureText(failure)}, event)
