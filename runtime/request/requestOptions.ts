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

interface RegionOptions {
  /** Protocol version. */
  apiver: string
  localeOf(language?: string): string
}

function getSignedHeaders({apiver, localeOf}: RegionOptions, request: ServiceRequest): Record<string, string> {
  const {url, data, clientInfo, realTime, username, password} = request
  const client = decodeClientUA(request.clientUA)
  const isAnonymous = username !== '' && username === settings.anonymousName
  const descriptor = {
    ...client,
    language: localeOf(client.language),
    rnVersion: clientInfo.version,
    rnName: clientInfo.name,
  }
  return signRequest({
    path: `/pcs/v1${url}`,
    body: JSON.stringify(data),
    fields: {
      apiver,
      'client-ua': encryptByBase64(descriptor),
      date: isValidDate(realTime) ? realTime : fullTimeFormatToUTC(Date.now()),
      nonce: getHeaderNonce(),
      username: `${isAnonymous ? 'default' : 'uuid'}\\${username}`,
    },
    key: encryptByMD5(isAnonymous ? settings.anonymousPassword : password),
  })
}

const createOptionsGetter = (region: RegionOptions) => async (request: ServiceRequest) => {
  const {url, method = 'POST', data, isNeedReportTrackData = false, host, logHost, urlOptions = []} = request
  return {
    method,
    baseURL: `${(ignoreErrorUrls(url) && logHost) || host}/pcs/v1`,
    url,
    data,
    headers: getSignedHeaders(region, request),
    timeout: urlOptions.find(({urlKey}) => url.includes(urlKey))?.timeout ?? TIMEOUT_MS,
    isNeedReportTrackData,
  }
}

/** Returns the options with which an HTTP client sends a signed request of the service plug-ins. */
export const getRequestOptionMainland = createOptionsGetter({apiver: '3.11.0', localeOf: getMainlandLocale})
export const getRequestOptionOversea = createOptionsGetter({apiver: '838241', localeOf: getOverseaLocale})
