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

/** Writes the record of a failed call to the error log and marks it as reported, so that it isn't logged again. */
export function reportFailedCall<R extends ErrorReport>(record: R, error_message: unknown = record): R {
  void sendErrorLog({...record, error_message})
  markReported(record)
  return record
}
