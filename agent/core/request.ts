import {Toast} from '@app/kits/agent/Toast'
import {ErrorTagType} from '@app/runtime/errors/errorRecord'
import {axErrorInterceptors, axInterceptors} from '@app/runtime/errors/interceptors'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {getFailedCallFields, reportFailedCall} from '@app/runtime/request/reportFailedCall'
import {createRequestLayer, type RequestLayerOptions} from '@app/runtime/request/requestLayer'
import {createSessionSigner} from '@app/runtime/request/requestSigner'
import {statusText} from '@app/runtime/request/statusText'
import axios from 'axios'
import {readApp} from './appModel'
import {exitApp, getOAuthInfo, notifyLogout} from './bridge'
import {buildInfo} from './buildInfo'
import {agentBundleConfig} from './config'

const {moduleKey} = agentBundleConfig
const Accept = 'application/json, text/plain, */*'

/** Fetches the credentials from the host for every request, so that a new sign-in takes effect immediately. */
async function fetchCredentials() {
  const {host, clientVersion} = readApp()
  const signIn = await getOAuthInfo()
  return {...signIn, host: host || signIn.host, clientVersion: clientVersion || signIn.clientVersion}
}

const createSigner = (sessionId: string) =>
  createSessionSigner({credentials: fetchCredentials, sessionId, extraHeaders: {Accept}})
/** Signs requests for streamed answers. The server expects the session ID "undefined" for them. */
export const streamSigner = createSigner('undefined')
const requestSigner = createSigner('552')

const ownTexts = {504: 'device_setting_user_managment_digitalpassword_timeout'}

const handleRefusal: RequestLayerOptions['refused'] = failedCall => {
  const {body, call, resending} = failedCall
  const code = Number(body.code)
  if (code === 11013 && !resending) return body
  if (code === 12001 || code === 12002) notifyLogout().catch(reportError)
  if (code === 12100 && call.path !== 'v1/device.composite.BasicInfoGet') exitApp().catch(reportError)
  if (code === 11001) Toast.info(body.desc || t('me_parameter_format_error'))
  return reportFailedCall({...body, ...getFailedCallFields(failedCall)})
}

const handleNoResponse: RequestLayerOptions['lost'] = ({answer, url, reqData, stamp}) => {
  Toast.remove()
  const error_message = {msg: answer.failure?.message, code: answer.status || -1, url, reqData}
  const record = {error_message, ...stamp, tag_type: ErrorTagType.Transport, msg: statusText(answer, ownTexts)}
  return reportFailedCall(record, error_message)
}

export interface RequestOptions {
  signal?: AbortSignal
}

/** Request functions for the server. `path` follows `/pcs/` in the URL, and `report` enables timing reports. */
export const {Get, Post, Put, Delete, Upload} = createRequestLayer(
  {
    plugin: () => ({name: moduleKey, version: buildInfo.version}),
    signer: requestSigner,
    addInterceptors(client) {
      axErrorInterceptors(client, moduleKey, buildInfo.version)
      axInterceptors({client, module: moduleKey, sourceType: 'app', bundleVersion: buildInfo.version})
    },
    refused: handleRefusal,
    lost: handleNoResponse,
  },
  (
    path: string,
    fields: object = {},
    report: boolean = false,
    date: string = '',
    attempts: number = 5,
    {signal}: RequestOptions = {},
  ) => ({
    path,
    fields,
    report,
    date,
    resends: attempts - 1,
    signal,
  }),
)

/** Sends an unsigned HEAD request to any URL. */
export const HEAD = (url: string) => axios.head(url)
