import {ErrorTagType} from '../errors/errorRecord'
import {markReported} from '../errors/reported'
import {type ErrorReport, sendErrorLog} from '../errors/sendErrorLog'
import type {FailedCall} from './requestLayer'

/** What a failure record says of its call. */
export const stamped = ({reqData, url, stamp}: FailedCall) => ({
  reqData,
  url,
  ...stamp,
  tag_type: ErrorTagType.Platform,
})

/** Writes a layer's record of a failed call to the error log and hands it on, so that nobody reports it again. */
export function logged<R extends ErrorReport>(record: R, error_message: unknown = record): R {
  void sendErrorLog({...record, error_message})
  markReported(record)
  return record
}
