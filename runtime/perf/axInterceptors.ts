import type {AxiosInstance, AxiosResponse, InternalAxiosRequestConfig} from 'axios'
import {getRequestModule} from '../errors/axErrorInterceptors'
import {sendRequestTiming, type TimingSender} from './sendRequestTiming'

type Request = InternalAxiosRequestConfig & {startTime?: number; isNeedReportTrackData?: boolean}

export interface TimingOptions extends TimingSender {
  client: AxiosInstance
  /** Module that the requests belong to, unless their body names another one. */
  module?: string
}

/** Measures how long an HTTP client's requests take, if they have `isNeedReportTrackData` set. */
export function axInterceptors({client, module, sourceType, bundleVersion = '', samplingValue}: TimingOptions): void {
  const defaults = client.defaults as {hasInterceptor?: boolean}
  if (defaults.hasInterceptor) return
  defaults.hasInterceptor = true

  client.interceptors.request.use((request: Request) => {
    request.startTime = Date.now()
    return request
  })
  client.interceptors.response.use((answer: AxiosResponse & {config: Request}) => {
    const {baseURL = '', url = '', data, startTime = Date.now(), isNeedReportTrackData} = answer.config
    if (!isNeedReportTrackData) return answer
    const timing = {
      request_url: baseURL + url,
      base_url: baseURL,
      config_url: url,
      request_consum: Date.now() - startTime,
      request_code: answer.data?.code,
      module: getRequestModule(data) || module,
      request_type: 'http',
    }
    void sendRequestTiming(timing, {sourceType, bundleVersion, samplingValue})
    return answer
  })
}
