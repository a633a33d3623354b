import {isMainland} from '../edition/edition'
import {getApplicationInfo} from '../phone/applicationInfo'
import {type TrackingRecord, track} from '../track'
import {isSampled} from './isSampled'

export const TIMING_EVENT = 'f_request_spend_time'

/** Response code of a successful request. */
const SUCCESS = 10000

export interface RequestTiming {
  request_url: string
  base_url: string
  config_url: string
  /** Milliseconds from the request to the response. */
  request_consum: number
  request_code: unknown
  module?: string
  request_type: string
}

export interface TimingSender {
  /** Kind of caller: "app", "vh" or "vx". */
  sourceType?: string
  bundleVersion?: string
  /**
   * Only one in this many successful requests is reported, by default each one. 0 also reports each one, but omits the
   * field from the record.
   */
  samplingValue?: number
}

/**
 * Reports how long a request took, with the phone's network type if the host provides it. Reports every failed request,
 * but only a sample of the successful ones.
 */
export async function sendRequestTiming(timing: RequestTiming, sender: TimingSender): Promise<void> {
  const {sourceType, bundleVersion, samplingValue = 1} = sender
  if (timing.request_code === SUCCESS && !isSampled(samplingValue)) return
  const record: TrackingRecord = {
    timestamp: Date.now(),
    ...timing,
    event_id: TIMING_EVENT,
    source_type: sourceType,
    bundle_version: bundleVersion,
  }
  if (samplingValue) record.sampling_value = samplingValue
  const networkType = await getApplicationInfo(isMainland()).then(
    info => info.networkType,
    // Send the record even without the network type.
    () => undefined,
  )
  if (networkType) record.app_net_status = networkType
  track(record)
}
