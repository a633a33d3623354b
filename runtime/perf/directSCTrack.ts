import {track} from '../track'
import {TIMING_EVENT} from './sendRequestTiming'

/** Reports how long a request took, as measured by the caller. */
export function directSCTrack(
  request_url: string,
  base_url: string,
  config_url: string,
  request_consum: number,
  request_code: unknown,
  module: string,
  request_type: string,
  source_type: string,
): void {
  track({
    request_url,
    base_url,
    config_url,
    request_consum,
    request_code,
    module,
    request_type,
    source_type,
    event_id: TIMING_EVENT,
    timestamp: Date.now(),
  })
}
