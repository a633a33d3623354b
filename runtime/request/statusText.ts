import {t} from '../i18n/t'
import type {ServerResponse} from './types'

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

/** Returns the translation key for an HTTP status. `overrides` contains keys that replace the default ones. */
export const getStatusKey = (status: number, overrides: Record<number, string> = {}): string | undefined =>
  overrides[status] ?? statusKeys[status]

/** Returns the message for the user about a response's HTTP status. */
export function statusText({status}: ServerResponse, overrides?: Record<number, string>): string {
  if (!status) return t('common_connection_server_failed')
  const key = getStatusKey(status, overrides)
  return key ? t(key) : t('cloud_link_error') + status
}
