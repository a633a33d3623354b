import {buildInfo} from '../settings/buildInfo'
import {sendEvent} from './sendEvent'

interface HostCall {
  /** Duration in milliseconds. */
  request_consum: number
  url: string
  base_url?: string
  config_url?: string
  code: number
}

/** Reports how long the host took to respond. */
export const sendAjaxLog = ({request_consum, url, base_url, config_url, code}: HostCall) =>
  sendEvent({
    event_id: 'f_request_spend_time',
    timestamp: Date.now(),
    request_url: url,
    base_url,
    config_url,
    request_consum,
    request_code: code,
    module: buildInfo.name,
    request_type: 'http',
    source_type: 'vh',
    bundle_version: buildInfo.version,
  })
