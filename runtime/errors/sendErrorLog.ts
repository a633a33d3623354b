import {getRunningPlugin} from '../runningPlugin'
import {track} from '../track'
import {ERROR_EVENT, ErrorTagType, ErrorType} from './errorRecord'
import {stringifyFailure} from './stringifyFailure'

export interface ErrorReport {
  /** Plug-in that the report is about. Without it, the report is dropped. */
  error_module_rn?: string
  error_message?: unknown
  rn_info?: unknown
  tag_type?: string
}

/** Writes a report to the error log. Never rejects. */
export async function sendErrorLog(report: ErrorReport): Promise<void> {
  try {
    const {error_module_rn, error_message, rn_info, tag_type} = report
    if (!error_module_rn || error_module_rn === 'null') return
    track({
      timestamp: Date.now(),
      event_id: ERROR_EVENT,
      error_module_rn,
      error_message: error_message || 'null',
      error_line: 'null',
      error_column: 'null',
      error_type: ErrorType.Business,
      tag_type: tag_type || ErrorTagType.Business,
      rn_info: rn_info ? JSON.stringify(rn_info) : 'null',
    })
  } catch (failure) {
    const {sendingFailed} = getRunningPlugin().reportMessages
    track({event_id: ERROR_EVENT, error_message: sendingFailed + stringifyFailure(failure)}, 'Tracking-RN-SendErrorLog')
  }
}
