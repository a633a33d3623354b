import type {AxiosInstance, InternalAxiosRequestConfig} from 'axios'
import {toRecord} from '../parse/toRecord'
import {track} from '../track'
import {dataFormat} from './dataFormat'
import {ERROR_EVENT, ErrorTagType, ErrorType} from './errorRecord'
import {markReported} from './markReported'

interface Failure {
  message?: string
  config?: InternalAxiosRequestConfig
  response?: {status: number}
}

const SUCCESS_CODES: readonly unknown[] = [10000, 200]

const getRequestUrl = ({baseURL = '', url = ''}: Partial<InternalAxiosRequestConfig> = {}): string => baseURL + url

/** Returns the module that a request was sent for, if its body names one. */
export const getRequestModule = (body: unknown) => toRecord(body)?.requestModule as string | undefined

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
  const report = (request: InternalAxiosRequestConfig | undefined, details: object) =>
    void reportFailedRequest({
      ...details,
      error_module_rn: getRequestModule(request?.data) || module,
      rn_info: {version},
    })

  client.interceptors.response.use(
    answer => {
      const code = answer.data?.code
      if (SUCCESS_CODES.includes(code) || ignoredCodes.includes(code)) return answer
      // Callers may throw the response or its data as an error.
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
      return Promise.reject(failure)
    },
  )
}

async function reportFailedRequest(report: object): Promise<void> {
  const record = await dataFormat({
    timestamp: Date.now(),
    event_id: ERROR_EVENT,
    error_message: report,
    error_line: 'null',
    error_column: 'null',
    error_type: ErrorType.Promise,
    source_type: 'null',
  })
  if (record) track(record)
}
