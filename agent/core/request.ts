import {Toast} from '@app/kits/agent/Toast'
import {NO_ACCESS, SIGNED_OUT_CODES, WRONG_DATE} from '@app/runtime/errors/errorCode'
import {ErrorTagType} from '@app/runtime/errors/errorRecord'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {getFailedCallFields, reportFailedCall} from '@app/runtime/request/reportFailedCall'
import {createRequestLayer, type FailedCall} from '@app/runtime/request/requestLayer'
import {createSessionSigner} from '@app/runtime/request/requestSigner'
import {statusText} from '@app/runtime/request/statusText'
import type {RequestCall, ResultEnvelope} from '@app/runtime/request/types'
import axios from 'axios'
import {readApp} from './appModel'
import {exitApp, getOAuthInfo, notifyLogout} from './bridge'
import {buildInfo} from './buildInfo'
import {agentBundleConfig} from './config'

const {moduleKey} = agentBundleConfig

/** Fetches the credentials from the host for every request, so that a new sign-in takes effect immediately. */
async function fetchCredentials() {
  const {host, clientVersion} = readApp()
  const signIn = await getOAuthInfo()
  return {...signIn, host: host || signIn.host, clientVersion: clientVersion || signIn.clientVersion}
}

const createSigner = (sessionId: string) =>
  createSessionSigner({
    credentials: fetchCredentials,
    sessionId,
    extraHeaders: {Accept: 'application/json, text/plain, */*'},
  })
/** Signs all requests except those for streamed answers. All users have the same session ID. */
const requestSigner = createSigner('552')
/** Signs requests for streamed answers. The server expects the session ID "undefined" for them. */
export const streamSigner = createSigner('undefined')

/** Error code for a request whose fields the server can't use. */
const INVALID_PARAMETERS = 11001

const logRejectedDate = (failedCall: FailedCall) =>
  reportFailedCall({...failedCall.answer.body, ...getFailedCallFields(failedCall)})

/** Handles an unsuccessful response. Returns the value that the request rejects with. */
function handleRefusal(failedCall: FailedCall & {body: ResultEnvelope}) {
  const {body, call} = failedCall
  // The server has rejected the date of every attempt. `logRejectedDate` has logged all but the last, which is enough.
  if (Number(body.code) === WRONG_DATE) return body
  reactToErrorCode(body, call)
  return reportFailedCall({...body, ...getFailedCallFields(failedCall)})
}

/** Signs the user out, closes the agent or shows a toast, if the error code requires it. */
function reactToErrorCode({code: rawCode, desc}: ResultEnvelope, {path}: RequestCall) {
  const code = Number(rawCode)
  if (SIGNED_OUT_CODES.includes(code)) notifyLogout().catch(reportError)
  // The agent stays open if only the information about one device is refused.
  if (code === NO_ACCESS && path !== 'v1/device.composite.BasicInfoGet') exitApp().catch(reportError)
  if (code === INVALID_PARAMETERS) Toast.info(desc || t('me_parameter_format_error'))
}

/** Translation keys that replace the default ones, by HTTP status. */
const statusTextKeys = {504: 'device_setting_user_managment_digitalpassword_timeout'}

/** Handles a request without a usable response. Returns the value that the request rejects with. */
function handleNoResponse({answer, url, reqData, stamp}: FailedCall) {
  Toast.remove()
  const error_message = {msg: answer.failure?.message, code: answer.status || -1, url, reqData}
  const msg = statusText(answer, statusTextKeys)
  const record = {error_message, ...stamp, tag_type: ErrorTagType.Transport, msg}
  return reportFailedCall(record, error_message)
}

/** Request functions for the server. Each takes a `RequestCall`, whose `path` follows `/pcs/` in the URL. */
export const {Get, Post, Put, Delete, Upload} = createRequestLayer(
  {
    plugin: () => ({name: moduleKey, version: buildInfo.version}),
    signer: requestSigner,
    monitor: {sourceType: 'app'},
    onDateRejected: logRejectedDate,
    handleRefusal,
    handleNoResponse,
  },
  // Callers pass the call itself, so there are no arguments to convert.
  (call: RequestCall) => call,
)

/** Sends an unsigned HEAD request to any URL. */
export const HEAD = (url: string) => axios.head(url)
