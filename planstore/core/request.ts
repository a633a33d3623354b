import {SIGNED_OUT_CODES} from '@app/runtime/errors/errorCode'
import {t} from '@app/runtime/i18n/t'
import {getStatusKey} from '@app/runtime/request/statusText'
import {type CallOptions, createServiceRequests} from '@app/services/base/createServiceRequests'
import {createThrottle} from '@app/ui/createThrottle'
import {toast} from '@app/ui/toast'
import {loginout} from './bridge'
import {buildInfo} from './settings/buildInfo'

const errorKeys: Record<number, string> = {13400: 'response.error.12101', 13002: 'service.abormal.devStatus'}
const planErrorKeys = {...errorKeys, 12001: 'response.error.12001', 12002: 'response.error.12001'}

const createErrorToast = (keys: typeof errorKeys) => (code: unknown) => {
  const key = keys[Number(code)]
  if (key) toast.info(t(key))
  return key !== undefined
}

/** Shows the message for a server error code. Returns false if the code has no message. */
export const showShopError = createErrorToast(errorKeys)
/** Like `showShopError`, but for requests outside the shop. Also has a message for an expired session. */
export const showPlanError = createErrorToast(planErrorKeys)

/**
 * Throttles the offline message, because all requests of a screen may fail at once. The message appears at the bottom,
 * clear of the screen's own messages.
 */
const canShowOfflineMessage = createThrottle()
export function showOfflineMessage(key = 'error.offline'): true {
  if (canShowOfflineMessage(1500)) toast.info(t(key), undefined, 'bottom')
  return true
}

/** The plan store uses the international edition's protocol in every edition. */
const common = {plugin: buildInfo, region: 'oversea', resends: 5, signOut: loginout} as const

const planRequests = createServiceRequests({
  ...common,
  sourceType: 'vh',
  showRefusal: showPlanError,
  showNoResponse: () => showOfflineMessage(),
})
const goods = createServiceRequests({
  ...common,
  sourceType: 'vx',
  showRefusal: showShopError,
  showNoResponse: () => showOfflineMessage('vasGoods:cloud_network_anomaly_toast'),
})

/** Translation keys that replace the default ones for some HTTP statuses. */
const shopStatusKeys = {
  500: 'common_connection_server_failed',
  502: 'common_network_request_error',
  504: 'device_setting_user_managment_digitalpassword_timeout',
}

function formatRequestError({code}: {code?: unknown}, isAnswered: boolean): string | undefined {
  const status = Number(code)
  if (isAnswered)
    return SIGNED_OUT_CODES.includes(status) ? t('vasGoods:shared_device_cannot_access_details') : undefined
  if (status <= 0) return undefined
  const key = getStatusKey(status, shopStatusKeys)
  return key ? t(`vasGoods:${key}`) : t('vasGoods:common_connection_error', {param0: status})
}

/** Whether a request failed without a response. */
export const isNetworkError = (failure: unknown): boolean => Object(failure).code === -1

/**
 * Whether the user has already seen a message for the failed request or doesn't need one. Otherwise, as after a quiet
 * request, the caller may show one.
 */
export const wasErrorShown = (failure: unknown): boolean => Object(failure).isTold === true

type Send = <T>(path: string, fields?: object, options?: CallOptions) => Promise<T>

/** Sends a request about plans, cameras or the user. A response without data resolves to an empty object. */
export const Post: Send = async <T>(path: string, fields?: object, options?: CallOptions) =>
  ((await planRequests.Post<T | null | undefined>(path, fields, options)) || {}) as T

/**
 * Sends a request about offers or orders. If it fails with an HTTP status or an expired session, the failure's `msg`
 * describes that, but isn't shown to the user.
 */
export const PostGoods: Send = async (path, fields, options) => {
  try {
    return await goods.Post(path, fields, options)
  } catch (failure) {
    const msg = formatRequestError(Object(failure), !(failure instanceof Error))
    // Change the object in place, because error reports recognize a failure by its identity.
    throw msg ? Object.assign(Object(failure), {msg}) : failure
  }
}

/** Creates a function that calls a server method, such as "vas.protect.CloseGuide". */
export const method =
  <Body extends object, Reply>(name: string, send: Send = Post) =>
  (fields?: Body, options?: CallOptions): Promise<Reply> =>
    send<Reply>(`/${name}`, fields, options)
