/*
 * Adds interceptors to an axios client that report its failed requests and measure its marked
 * ones. Both kinds leave `metadata` on the request before it is sent and read it from the
 * response's config afterwards. Failures then go through `dataFormat` to `track`, timings to
 * `sendRequestTiming`. Neither is awaited, so reporting doesn't delay the caller.
 */
import type {AxiosInstance, AxiosResponse, InternalAxiosRequestConfig} from 'axios'
import {toRecord} from '../parse/toRecord'
import {isSampled} from '../perf/isSampled'
import {sendRequestTiming, type TimingSender} from '../perf/sendRequestTiming'
import {track} from '../track'
import {dataFormat} from './dataFormat'
import {ERROR_EVENT, ErrorTagType, ErrorType} from './errorRecord'
import {markReported} from './markReported'

/**
 * Travels with the request's config. The time and the two values are there only if
 * `axInterceptors` has been applied to the client.
 */
interface Metadata {
  /** Module that sent the request, if it isn't the client's own. */
  requestModule?: string
  startTime?: number
  module_value?: string
  source_type_value?: string
}
type Request = InternalAxiosRequestConfig & {metadata?: Metadata; isNeedReportTrackData?: boolean}
interface Failure {
  message?: string
  config?: Request
  response?: {status: number}
}

const SUCCESS = 10000
const getRequestUrl = ({baseURL = '', url = ''}: Partial<Request> = {}): string => baseURL + url

const getRequestModule = (body: unknown) => toRecord(body)?.requestModule as string | undefined

/**
 * Writes an HTTP client's failed requests to the error log, except those with an ignored code. Responses and errors are
 * passed on unchanged.
 */
export function axErrorInterceptors(
  client: AxiosInstance,
  module: string,
  version: string,
  ignoredCodes: readonly unknown[] = [],
): void {
  // An empty module name in the request also falls back to the client's module, because of `||`.
  const report = (request: Request | undefined, details: object) =>
    void reportFailedRequest({
      ...details,
      error_module_rn: request?.metadata?.requestModule || module,
      rn_info: {version},
    })

  client.interceptors.request.use((request: Request) => {
    // Keeps existing metadata, as the start time may already be set. The module is read now
    // because axios turns the body into text after the request interceptors, which is why
    // `reqParam` below is a string.
    request.metadata = {...request.metadata, requestModule: getRequestModule(request.data)}
    return request
  })
  client.interceptors.response.use(
    answer => {
      const code = answer.data?.code
      // A body without a code is no success either, so it is reported unless undefined is among
      // the ignored codes.
      const isSuccess = code === SUCCESS || code === 200
      if (isSuccess || ignoredCodes.includes(code)) return answer
      // Marks the response and its body, since later code may hold on to just one of them. A body
      // that is no object can't be marked and is skipped.
      markReported(answer, answer.data)
      report(answer.config, {
        code,
        url: getRequestUrl(answer.config) || 'null',
        reqParam: answer.config.data || '',
        tag_type: ErrorTagType.Platform,
      })
      return answer
    },
    (failure: Failure) => {
      markReported(failure)
      report(failure.config, {
        msg: failure.message,
        code: failure.response?.status ?? -1,
        url: getRequestUrl(failure.config),
        tag_type: ErrorTagType.Transport,
      })
      // Returning the failure instead would make the request look successful to the caller.
      return Promise.reject(failure)
    },
  )
}

async function reportFailedRequest(report: object): Promise<void> {
  // The details travel as JSON in the message, from which `dataFormat` copies fields such as
  // `code` and `url` into the record.
  const record = await dataFormat({
    timestamp: Date.now(),
    event_id: ERROR_EVENT,
    error_module_rn: 'null',
    error_message: JSON.stringify(report),
    error_line: 'null',
    error_column: 'null',
    error_type: ErrorType.Promise,
    source_type: 'null',
  })
  // There is no record if it was abandoned or has already been sent in another form.
  if (record) track(record)
}

export interface TimingOptions extends TimingSender {
  client: AxiosInstance
  module?: string
}

/** Measures how long an HTTP client's requests take, if they have `isNeedReportTrackData` set. */
export function axInterceptors({
  client,
  module,
  sourceType,
  bundleVersion = '',
  samplingValue = 1,
}: TimingOptions): void {
  // The flag lives on the client itself, so a second call has no effect, even with other options.
  const defaults = client.defaults as {hasInterceptor?: boolean}
  if (defaults.hasInterceptor) return
  defaults.hasInterceptor = true

  client.interceptors.request.use((request: Request) => {
    request.metadata = {
      startTime: Date.now(),
      module_value: module,
      source_type_value: sourceType,
      requestModule: getRequestModule(request.data),
    }
    return request
  })
  // Has no handler for rejections, so only requests that got a response are timed.
  client.interceptors.response.use((answer: AxiosResponse & {config: Request}) => {
    const {baseURL = '', url = '', metadata = {}, isNeedReportTrackData} = answer.config
    if (!isNeedReportTrackData) return answer
    const code = answer.data?.code
    // Failed requests are always reported.
    if (code === SUCCESS && !isSampled(samplingValue)) return answer
    // If the start time is missing, the duration comes out as about 0 instead of NaN.
    const timing = {
      request_url: baseURL + url,
      base_url: baseURL,
      config_url: url,
      request_consum: Date.now() - (metadata.startTime ?? Date.now()),
      request_code: code,
      module: metadata.requestModule || metadata.module_value,
      request_type: 'http',
    }
    void sendRequestTiming(timing, {sourceType, bundleVersion, samplingValue})
    return answer
  })
}
