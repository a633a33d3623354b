import {settings} from '../edition/settings'
import {decodeClientUA} from '../session'
import {encryptByBase64, encryptByMD5} from './codec'
import {fullTimeFormatToUTC, getHeaderNonce, isValidDate} from './requestTime'
import {getMainlandLocale, getOverseaLocale} from './serverLocale'
import {signRequest} from './signing'
import type {Credentials, PluginIdentity} from './types'

const TIMEOUT_MS = 10_000

export interface ServiceRequest extends Credentials {
  /** Path of the method, with a leading slash. */
  url: string
  method?: string
  data: object
  isNeedReportTrackData?: boolean
  /** Date by the server's clock. If it's missing or invalid, the phone's time is used. */
  realTime?: string | null
  clientInfo: PluginIdentity
  /** Timeouts for methods whose path contains `urlKey`. */
  urlOptions?: readonly {urlKey: string; timeout: number}[]
}

/** Whether a request writes to the event log. Errors of these requests can be ignored. */
export const ignoreErrorUrls = (url: string): boolean => url.includes('log.event.UserEventLogReport')

interface Region {
  /** Protocol version. */
  apiver: string
  getLocale(language?: string): string
}
const mainland: Region = {apiver: '3.11.0', getLocale: getMainlandLocale}
const oversea: Region = {apiver: '838241', getLocale: getOverseaLocale}

/** Returns the options with which an HTTP client sends a signed request of the service plug-ins. */
export const getRequestOptionMainland = (request: ServiceRequest) => buildRequestOptions(request, mainland)
export const getRequestOptionOversea = (request: ServiceRequest) => buildRequestOptions(request, oversea)

// Async, so that an invalid `clientUA` rejects the promise instead of throwing at the call.
async function buildRequestOptions(request: ServiceRequest, region: Region) {
  const {url, method = 'POST', data, isNeedReportTrackData = false, host, logHost, urlOptions = []} = request
  const isEventLog = ignoreErrorUrls(url)
  const requestHost = isEventLog && logHost ? logHost : host
  const customTimeout = urlOptions.find(({urlKey}) => url.includes(urlKey))?.timeout
  return {
    method,
    baseURL: `${requestHost}/pcs/v1`,
    url,
    data,
    headers: getSignedHeaders(request, region),
    timeout: customTimeout ?? TIMEOUT_MS,
    isNeedReportTrackData,
  }
}

function getSignedHeaders(request: ServiceRequest, {apiver, getLocale}: Region): Record<string, string> {
  const {url, data, clientInfo, realTime, username, password} = request
  const client = decodeClientUA(request.clientUA)
  const descriptor = {
    ...client,
    language: getLocale(client.language),
    rnVersion: clientInfo.version,
    rnName: clientInfo.name,
  }
  const isAnonymous = username !== '' && username === settings.anonymousName
  const userType = isAnonymous ? 'default' : 'uuid'
  return signRequest({
    path: `/pcs/v1${url}`,
    body: JSON.stringify(data),
    fields: {
      apiver,
      'client-ua': encryptByBase64(descriptor),
      date: isValidDate(realTime) ? realTime : fullTimeFormatToUTC(Date.now()),
      nonce: getHeaderNonce(),
      username: `${userType}\\${username}`,
    },
    key: encryptByMD5(isAnonymous ? settings.anonymousPassword : password),
  })
}
