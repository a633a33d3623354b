import {ErrorTagType} from '../errors/errorRecord'
import {markReported} from '../errors/reported'
import {type ErrorReport, sendErrorLog} from '../errors/sendErrorLog'
import {t} from '../i18n/t'
import type {FailedCall} from './requestLayer'
import type {Answer} from './types'

const statusKeys: Record<number, string> = {
  400: 'cloud_error_request_toast',
  401: 'user_login_unauthorized',
  403: 'common_no_access',
  404: 'common_request_error_resource_not_found',
  405: 'common_request_method_not_allowed',
  408: 'common_response_error',
  413: 'common_response_excessive_data',
  500: 'common_server_side_error',
  501: 'common_network_not_implemented',
  502: 'common_network_error',
  503: 'common_service_unavailable',
  504: 'common_response_error',
  505: 'common_http_version_dont_support',
}

/** What an answer's HTTP status means to the user. `own` names a layer's own text keys. */
export function statusText({status}: Answer, own: Record<number, string> = {}): string {
  if (!status) return t('common_connection_server_failed')
  const key = own[status] ?? statusKeys[status]
  return key ? t(key) : t('cloud_link_error') + status
}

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
