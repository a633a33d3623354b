import {ErrorTagType} from '../errors/errorRecord'
import {markReported} from '../errors/markReported'
import {type ErrorReport, sendErrorLog} from '../errors/sendErrorLog'
import type {FailedCall} from './requestLayer'

/** Returns the fields that describe the call in a failure record. */
export const getFailedCallFields = ({reqData, url, stamp}: FailedCall) => ({
  reqData,
  url,
  ...stamp,
  tag_type: ErrorTagType.Platform,
})

/**
 * Writes a failed call to the error log and marks its record as reported, so that it isn't logged again. `message` is
 * the log entry's message, by default the whole record.
 */
export function reportFailedCall<R extends ErrorReport>(record: R, message: unknown = record): R {
  void sendErrorLog({...record, error_message: message})
  markReported(record)
  return record
}
