import {Toast} from '@app/kits/agent/Toast'
import {ErrorTagType} from '@app/runtime/errors/errorRecord'
import {axErrorInterceptors, axInterceptors} from '@app/runtime/errors/interceptors'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {logged, stamped} from '@app/runtime/request/failureRecord'
import {createRequestLayer, type RequestLayer} from '@app/runtime/request/requestLayer'
import {statusText} from '@app/runtime/request/statusText'
import {sessionWire} from '@app/runtime/request/wire'
import axios from 'axios'
import {readApp} from './appModel'
import {exitApp, getOAuthInfo, notifyLogout} from './bridge'
import {buildInfo} from './buildInfo'
import {agentBundleConfig} from './config'

const {moduleKey} = agentBundleConfig
const Accept = 'application/json, text/plain, */*'

/** Fetches the credentials from the host for every request, so that a new sign-in takes effect immediately. */
async function credentials() {
  const {host, clientVersion} = readApp()
  const signIn = await getOAuthInfo()
  return {...signIn, host: host || signIn.host, clientVersion: clientVersion || signIn.clientVersion}
}

const wire = (sessionId: string) => sessionWire({credentials, sessionId, extraHeaders: {Accept}})
/** The server expects this session ID for streamed answers, and that of `requestWire` for all other requests. */
export const streamWire = wire('undefined')
const requestWire = wire('552')

const ownTexts = {504: 'device_setting_user_managment_digitalpassword_timeout'}

const refused: RequestLayer['refused'] = failed => {
  const {body, call, resending} = failed
  const code = Number(body.code)
  if (code === 11013 && !resending) return body
  if (code === 12001 || code === 12002) notifyLogout().catch(reportError)
  if (code === 12100 && call.path !== 'v1/device.composite.BasicInfoGet') exitApp().catch(reportError)
  if (code === 11001) Toast.info(body.desc || t('me_parameter_format_error'))
  return logged({...body, ...stamped(failed)})
}

const lost: RequestLayer['lost'] = ({answer, url, reqData, stamp}) => {
  Toast.remove()
  const error_message = {msg: answer.failure?.message, code: answer.status || -1, url, reqData}
  const record = {error_message, ...stamp, tag_type: ErrorTagType.Transport, msg: statusText(answer, ownTexts)}
  return logged(record, error_message)
}

export interface RequestOptions {
  signal?: AbortSignal
}

/**
 * Request functions. They take the path after `/pcs/`, the fields, whether to report the timing, a server date, the
 * maximum number of attempts, and options.
 */
export const {Get, Post, Put, Delete, Upload} = createRequestLayer(
  {
    plugin: () => ({name: moduleKey, version: buildInfo.version}),
    wire: requestWire,
    observe(client) {
      axErrorInterceptors(client, moduleKey, buildInfo.version)
      axInterceptors({client, module: moduleKey, sourceType: 'app', bundleVersion: buildInfo.version})
    },
    refused,
    lost,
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
