import {isMainland} from '../edition/edition'
import {getApplicationInfo} from '../phone/applicationInfo'
import {track} from '../track'

export const TIMING_EVENT = 'f_request_spend_time'

export interface Timing {
  request_url: string
  base_url: string
  config_url: string
  /** Milliseconds from sending to the answer. */
  request_consum: number
  request_code: unknown
  module?: string
  request_type: string
}

export interface TimingSender {
  /** Kind of caller: "app", "vh" or "vx". */
  sourceType?: string
  bundleVersion?: string
  /** One in so many successful answers is measured. 0 measures all and leaves the field out of the record. */
  samplingValue?: number
}

/** Sends a timing with the phone's network type, when the host tells it. */
export async function sendTiming(timing: Timing, sender: TimingSender): Promise<void> {
  const {sourceType, bundleVersion, samplingValue} = sender
  const record = {
    timestamp: Date.now(),
    ...timing,
    event_id: TIMING_EVENT,
    source_type: sourceType,
    bundle_version: bundleVersion,
    ...(samplingValue && {sampling_value: samplingValue}),
  }
  const networkType = await getApplicationInfo(isMainland()).then(
    info => info.networkType,
    // The timing counts without it too.
    () => undefined,
  )
  track(networkType ? {...record, app_net_status: networkType} : record)
}
